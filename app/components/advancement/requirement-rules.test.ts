/*
 * Checks the rules behind a requirement card: the status derived from its parts, the ticks and
 * their changes, and the preparation of its HTML.
 */
import { PICTURE_HOST } from 'app/config/environments';
import type { RequirementRow } from 'app/state/advancements/requirement-trees';
import type { RequirementNode } from 'app/state/advancements/types';
import { getChangedIds, getStatusAsParent, initSelection, keepTicks, resolvePictures, transformTextForHTML } from './requirement-rules';

/**
 * The first node becomes the requirement at level 1, and the others become its parts at level 2.
 */
const rows = (...nodes: RequirementNode[]): RequirementRow[] => nodes.map((node, place) => [place ? 2 : 1, node]);

// A part must be past "started" to count, so a started part leaves the whole at NOT_STARTED, and a
// recorded STARTED can fall back. A status that isn't below COMPLETED, such as an approved or
// unknown one, stays as it is.
test.each([
  ['NOT_STARTED', ['STARTED'], 'NOT_STARTED'],
  ['NOT_STARTED', ['NOT_STARTED', 'COMPLETED'], 'STARTED'],
  ['STARTED', ['NOT_STARTED'], 'NOT_STARTED'],
  ['LEADER_APPROVED', ['NOT_STARTED'], 'LEADER_APPROVED'],
  ['UNKNOWN_STATUS', ['COMPLETED'], 'UNKNOWN_STATUS'],
])('shows a requirement with status %s and parts %j as %s', (status, parts, shown) =>
  expect(getStatusAsParent(rows({ status }, ...parts.map((part) => ({ status: part }))), status)).toBe(shown),
);

test('finds the ticked and cleared rows, except those whose status can no longer change', () => {
  const card = rows(
    { id: '1', status: 'NOT_STARTED' },
    { id: '2', status: 'COMPLETED', dateCompleted: '2024-01-01' },
    { id: '3', status: 'NOT_STARTED' },
    { id: '4', status: 'COUNSELOR_APPROVED', dateEarned: '2024-01-01' },
  );
  const initial = initSelection(card);
  expect(initial).toEqual({ 2: true, 4: true });
  // This selection clears 2 and 4 and ticks 3. Row 4 is left out because its approved status is
  // closed.
  expect(getChangedIds(card, initial, { 3: true })).toEqual(['2', '3']);
  // A false tick equals a missing one, so ticking and clearing row 3 leaves no change.
  expect(getChangedIds(card, initial, { ...initial, 3: false })).toEqual([]);
});

test('keeps only the unsubmitted ticks when the record arrives late', () => {
  // Rows 2 and 3 have the same recorded state as before, so their changes stay. Row 4 was
  // completed and row 5 lost its date meanwhile, so both take the new record. Row 9 is no longer
  // on the card.
  const last = { initial: { 2: true, 5: true }, current: { 2: false, 3: true, 4: true, 5: true, 9: true } };
  const fresh = rows(
    { id: '1' },
    { id: '2', dateCompleted: '2024-01-01' },
    { id: '3' },
    { id: '4', dateCompleted: '2024-01-02' },
    { id: '5' },
  );
  const initial = initSelection(fresh);
  expect(getChangedIds(fresh, initial, keepTicks(fresh, initial, last))).toEqual(['2', '3']);
});

// The path's own slash isn't doubled, and a complete address stays as it is.
test('starts lists on a new line and loads pictures from the picture host', () => {
  expect(transformTextForHTML('Do:<ul><li>a</li></ul>')).toBe('<p>Do:</br><ul><li>a</li></ul></p>');
  expect(resolvePictures('<img alt="x" src="/images/a.png"><img src="https://b.example/c.png">')).toBe(
    `<img alt="x" src="${PICTURE_HOST}/images/a.png"><img src="https://b.example/c.png">`,
  );
});
