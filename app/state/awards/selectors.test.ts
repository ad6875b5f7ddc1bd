/*
 * Checks how a scout's own record is merged over the catalogue's entry with the same id.
 */
import type { AdvancementEntry } from '../advancements/types';
import { mergeAwards } from './selectors';

const award = (status: string, requirement: string, more = {}) =>
  ({ id: 22, status, requirements: [{ id: 1, status: requirement }], ...more }) as AdvancementEntry;

test.each([
  ['shows the ticks of an award that the scout has started', 'STARTED', 'COMPLETED'],
  ["doesn't show older ticks of an award that isn't started any more", 'NOT_STARTED', 'NOT_STARTED'],
])('%s', (_, status, expected) => {
  // The own record has a completed requirement in both cases, so its status alone decides whether
  // that tick survives the merge.
  const own = award(status, 'COMPLETED', { userAwardId: 88 });
  expect(mergeAwards({ allAwards: [award('NOT_STARTED', 'NOT_STARTED')], userAwards: [own] })).toEqual({
    22: award(status, expected, { userAwardId: 88 }),
  });
});
