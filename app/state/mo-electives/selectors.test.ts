/*
 * Checks when the requirement with the Superquasar Award is left out of an elective, and that the
 * scout's record wins over the catalogue when both describe a requirement.
 */
import type { AdvancementEntry } from '../advancements/types';
import { createTestStore } from '../test-store';
import { getMoElectiveById } from './selectors';

jest.mock('app/platform/key-value-store');

const NAME = 'Earn the Superquasar Award.';

test.each([
  ['hidden until it is done', 14, NAME, 'IN_PROGRESS', []],
  ['shown when it is done', 14, NAME, 'COMPLETED', [3]],
  ['shown when it is approved', 14, NAME, 'LEADER_APPROVED', [3]],
  ['shown in another elective', 13, NAME, 'IN_PROGRESS', [3]],
  ['shown when it asks for something else', 14, 'Earn an award.', 'IN_PROGRESS', [3]],
])("the award's requirement is %s, with the level of the scout's record", (_, id, name, status, levels) => {
  // Both lists use requirement id 65, because the merge matches them by that id.
  const elective = (requirement: object) => [{ id, requirements: [{ moElectiveRequirementId: 65, name, ...requirement }] }] as never;
  const all = { entries: elective({ moLevel: 2, status: 'NOT_STARTED' }) as AdvancementEntry[] };
  // The levels differ on purpose: a result of 3 can only come from this record, and an empty
  // result means the requirement is hidden.
  const own = { entries: elective({ moLevel: 3, status }) as AdvancementEntry[] };
  const state = createTestStore({ moElectives: { all, 42: own } }).getState();
  expect(getMoElectiveById(state, id)?.requirements.map(({ moLevel }) => moLevel)).toEqual(levels);
});
