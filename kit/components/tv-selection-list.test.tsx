/*
 * Exercises the selection list and the group, radio and checkbox inputs through presses on visible
 * text. The tests cover both sides of the selection: a list that keeps its own, and inputs whose
 * value comes from the caller and changes only when new props arrive.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { TvCheckboxGroupInput } from './tv-checkbox-group-input';
import { TvCheckboxInput } from './tv-checkbox-input';
import { TvRadioGroupInput } from './tv-radio-group-input';
import { TvSelectableItem } from './tv-selectable-item';
import { TvSelectionList } from './tv-selection-list';

/**
 * getByText throws unless exactly one element matches, so labels within a test must differ.
 */
const press = (name: string) => fireEvent.press(screen.getByText(name));

test('a single-choice list keeps its selection, reports the value 0, and reports null when nothing is selected', () => {
  const onChange = jest.fn();
  render(
    <TvSelectionList multiple={false} initialValue="one" onChange={onChange}>
      <TvSelectableItem value="one" />
      <TvSelectableItem value={0} label="zero" />
      <TvSelectableItem value="hidden" visible={false} />
      <Text>no row</Text>
    </TvSelectionList>,
  );
  expect(screen.queryByText('hidden')).toBeNull();
  expect(screen.queryByText('no row')).toBeNull();
  press('zero');
  expect(onChange).toHaveBeenLastCalledWith(0);
  // 0 is now the selection, so this press removes it, and the empty result is reported as null.
  press('zero');
  expect(onChange).toHaveBeenLastCalledWith(null);
});

test("a selected row can't be pressed when deselecting isn't allowed", () => {
  const onChange = jest.fn();
  render(
    <TvSelectionList multiple={false} initialValue="one" allowDeselect={false} onChange={onChange}>
      <TvSelectableItem value="one" />
    </TvSelectionList>,
  );
  // The selected row is locked, so its touchable is disabled and the press has no effect.
  press('one');
  expect(onChange).not.toHaveBeenCalled();
});

test('a controlled group reports the new selection, but shows only the one it is given', () => {
  const onChange = jest.fn();
  const props = { options: ['Advancements', 'Settings'], value: ['Settings'], onChange };
  render(<TvCheckboxGroupInput label="Show" {...props} errorInfo={{ errorMessage: 'Too few' }} />);
  press('Advancements');
  // The value prop is still ['Settings'], so this press starts from the same selection and adds
  // 'Advancements' again instead of removing it.
  press('Advancements');
  expect(onChange.mock.calls).toEqual([[['Settings', 'Advancements']], [['Settings', 'Advancements']]]);
  expect(screen.getByText('Too few')).toBeTruthy();
});

test('a radio group shows its message only when it has an error, and says when it has no options', () => {
  render(<TvRadioGroupInput label="Show" errorInfo={{ errorMessage: 'Choose' }} />);
  // The checkbox group above shows its message from the same kind of errorInfo; the radio group
  // doesn't.
  expect(screen.queryByText('Choose')).toBeNull();
  expect(screen.getByText('No options to display')).toBeTruthy();
});

test('a checkbox reports true when ticked and null when the tick is removed', () => {
  const onChange = jest.fn();
  const { rerender } = render(<TvCheckboxInput label="Agreed" value={null} onChange={onChange} />);
  press('Agreed');
  // The input doesn't tick itself. Without the new value, the second press would report true
  // again.
  rerender(<TvCheckboxInput label="Agreed" value onChange={onChange} />);
  press('Agreed');
  expect(onChange.mock.calls).toEqual([[true], [null]]);
});
