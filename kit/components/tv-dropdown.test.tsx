/*
 * Checks how a dropdown turns its value into text, and how choosing a row and typing a new option
 * affect each other. Fake timers control the pause after which typed text is reported.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { ThemeProvider } from '../theme/theme-provider';
import { TvDropdown, getSelectedText } from './tv-dropdown';
import { TvDropdownItem } from './tv-dropdown-item';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/**
 * Covers an object matched by its content, a hidden row that still supplies its text, and a number
 * without a label.
 */
const rows = [
  <TvDropdownItem key="1" value={{ id: 1 }} label="Badgers" />,
  <TvDropdownItem key="2" value="Foxes" visible={false} />,
  <TvDropdownItem key="3" value={3} />,
];

test.each([
  [{ id: 1 }, false, 'Badgers'],
  ['Foxes', false, 'Foxes'],
  [['Foxes', 3], true, 'Foxes, 3'],
  [null, true, ''],
  [null, false, ''],
])('the value %j (multiple: %s) is shown as "%s"', (value, multiple, text) => {
  expect(getSelectedText(rows, value, multiple)).toBe(text);
});

/**
 * Opens the list by pressing the anchor, which shows the selected value.
 */
const show = () => {
  const onChange = jest.fn();
  render(
    <ThemeProvider>
      <TvDropdown onChange={onChange} value="Otters" allowNewOption>
        <TvDropdownItem value="Otters" />
        <TvDropdownItem value="Owls" />
      </TvDropdown>
    </ThemeProvider>,
  );
  fireEvent.press(screen.getByText('Otters'));
  return onChange;
};

test('choosing an option closes the list and discards text typed just before', () => {
  const onChange = show();
  fireEvent.changeText(screen.getByPlaceholderText('add new option'), 'Rav');
  fireEvent.press(screen.getByText('Owls'));
  // Runs well past the quiet time, so a report that was still pending would appear as a second
  // call.
  act(() => jest.advanceTimersByTime(1000));
  expect(onChange.mock.calls).toEqual([['Owls']]);
  expect(screen.queryByText('Owls')).toBeNull();
});

test('reports typed text after a pause, and null when the selected row is pressed', () => {
  const onChange = show();
  fireEvent.changeText(screen.getByPlaceholderText('add new option'), 'Ravens');
  act(() => jest.advanceTimersByTime(250));
  // Found by its role, because the anchor shows the same text.
  fireEvent.press(screen.getByRole('menuitem', { name: 'Otters' }));
  expect(onChange.mock.calls).toEqual([['Ravens'], [null]]);
});
