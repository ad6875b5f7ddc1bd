/*
 * Checks how an award's fixed requirements depend on its parent award: the date on the parent's
 * level 1 requirement decides `disabled`, and the award's own status shows only when that
 * requirement is found.
 */
import { getRequirementHardcoded } from './shooting-sports-links';
import type { AdvancementEntry } from './types';

/**
 * The lookup expects this nesting, with the level 1 requirement inside the first top-level one.
 * The id is a number here, but text in the link table.
 */
const parent = (dateEarned?: string) =>
  ({ loading: false, requirements: [{ id: 1, requirements: [{ id: 3175, dateEarned }] }] }) as unknown as AdvancementEntry;

test.each([
  ['earned', parent('2024-02-01'), false],
  ['not earned', parent(''), true],
  ['unknown', undefined, undefined],
])('blocks an award by the level 1 requirement of its parent award: %s', (_, parentAward, disabled) => {
  const award: Partial<AdvancementEntry> = { status: 'COMPLETED', dateEarned: '2024-03-01' };
  const { requirements, selectAwardLinked } = getRequirementHardcoded(award, 3377, { 3375: parentAward });
  expect(award.disabled).toBe(disabled);
  expect(selectAwardLinked).toBe(parentAward);
  expect(requirements[1]).toMatchObject({
    name: 'Complete the Level 1 and Level 2 requirements for BB Gun shooting',
    status: parentAward ? 'COMPLETED' : 'NOT_STARTED',
  });
});

// Both awards belong to the same discipline. The second call has no parent entry, so a status left
// behind in a shared object would show up here.
test("the status of one award doesn't change the requirements of the next award in its discipline", () => {
  getRequirementHardcoded({ status: 'AWARDED' }, 3377, { 3375: parent('2024-02-01') });
  expect(getRequirementHardcoded({}, 3381, {}).requirements[1]?.status).toBe('NOT_STARTED');
});
