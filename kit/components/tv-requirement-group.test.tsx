/*
 * Tests how a requirement group splits its numbers, when its head can be edited, which rows get
 * the custom component, and which rows can be ticked. The shared group holds one row for each
 * reason to allow or refuse a tick.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { ThemeProvider } from '../theme/theme-provider';
import type { Requirement, RequirementPair } from './requirement-types';
import { TvRequirementBody, isHeadEditable, verifyCustom } from './tv-requirement-body';
import { splitNumber } from './tv-requirement-group';

const head: Requirement = { id: 1, listNumber: '1', name: 'Cook', status: 'STARTED', requirements: [{}] };
/**
 * Fires has parts, Approved is already signed and the note has no number, so only Teepee can be
 * ticked.
 */
const group: RequirementPair[] = [
  [1, head],
  [2, { id: 2, listNumber: 'a', name: 'Fires', requirements: [{}] }],
  [3, { id: 3, listNumber: '1', name: 'Teepee' }],
  [2, { id: 4, listNumber: 'b', name: 'Approved', leaderApprovedUserId: 9 }],
  [2, { id: 5, listNumber: '', name: 'A note' }],
];

// Only the first two runs count, so the 1 in '2a1' is dropped. A lone letter goes into the circle.
test.each([
  ['4', '4', ''],
  ['10b', '10', 'b'],
  ['3(c)', '3', 'c'],
  ['2a1', '2', 'a'],
  ['A', 'A', ''],
  ['', '', ''],
])('the number %s shows %j in the circle and %j beside it', (number, label, suffix) => {
  expect(splitNumber(number)).toEqual({ label, suffix });
});

test.each([
  ['NOT_STARTED', true],
  ['LEADER_SIGNED', true],
  ['COMPLETED', false],
  ['DISABLED', false],
  ['SOMETHING_NEW', false],
])('a top requirement with status %s can be edited: %s', (status, isEditable) => {
  expect(isHeadEditable([1, { ...head, status }])).toBe(isEditable);
});

test('customComponentOn with field names selects the rows that have one of these fields', () => {
  const linked = { ...head, linkedAward: { id: 3 } };
  expect(verifyCustom([2, linked], ['linkedAward'])).toBe(true);
  expect(verifyCustom([2, { ...linked, linkedAward: {} } as Requirement], ['linkedAward'])).toBe(false);
});

test('only open requirements with a number and no parts can be ticked, and the caller decides whether the tick shows', () => {
  const onChangeSelection = jest.fn();
  render(
    <ThemeProvider>
      <TvRequirementBody group={group} onChangeSelection={onChangeSelection} />
    </ThemeProvider>,
  );
  const boxes = screen.getAllByLabelText(/^Requirement /);
  expect(boxes).toHaveLength(1);
  fireEvent.press(screen.getByLabelText('Requirement 1'));
  fireEvent.press(screen.getByText('Teepee'));
  fireEvent.press(screen.getByText('Approved'));
  // The checkbox and the row text both report key 3, while the approved row reports nothing.
  expect(onChangeSelection.mock.calls).toEqual([['3'], ['3']]);
  // No currentSelection is passed, so the box stays unchecked despite the presses.
  expect(screen.getByTestId('3-unchecked-testId')).toBeTruthy();
});
