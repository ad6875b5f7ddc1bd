import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { TvCheckboxGroupInput } from './tv-checkbox-group-input';
import { TvCheckboxInput } from './tv-checkbox-input';
import { TvRadioGroupInput } from './tv-radio-group-input';
import { TvSelectableItem } from './tv-selectable-item';
import { TvSelectionList } from './tv-selection-list';

const press = (name: string) => fireEvent.press(screen.getByText(name));

test('a single list keeps its selection; 0 is a value, nothing is null', () => {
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
  press('zero');
  expect(onChange).toHaveBeenLastCalledWith(null);
});

test('a chosen row that must stay chosen takes no press', () => {
  const onChange = jest.fn();
  render(
    <TvSelectionList multiple={false} initialValue="one" allowDeselect={false} onChange={onChange}>
      <TvSelectableItem value="one" />
    </TvSelectionList>,
  );
  press('one');
  expect(onChange).not.toHaveBeenCalled();
});

test('a controlled group reports the new list and shows only what it is given', () => {
  const onChange = jest.fn();
  const props = { options: ['Advancements', 'Settings'], value: ['Settings'], onChange };
  render(<TvCheckboxGroupInput label="Show" {...props} errorInfo={{ errorMessage: 'Too few' }} />);
  press('Advancements');
  press('Advancements');
  expect(onChange.mock.calls).toEqual([[['Settings', 'Advancements']], [['Settings', 'Advancements']]]);
  expect(screen.getByText('Too few')).toBeTruthy();
});

test('a radio group shows its error only when it has one, and an empty one says so', () => {
  render(<TvRadioGroupInput label="Show" errorInfo={{ errorMessage: 'Choose' }} />);
  expect(screen.queryByText('Choose')).toBeNull();
  expect(screen.getByText('No options to display')).toBeTruthy();
});

test('a tick reports true, taking it away null', () => {
  const onChange = jest.fn();
  const { rerender } = render(<TvCheckboxInput label="Agreed" value={null} onChange={onChange} />);
  press('Agreed');
  rerender(<TvCheckboxInput label="Agreed" value onChange={onChange} />);
  press('Agreed');
  expect(onChange.mock.calls).toEqual([[true], [null]]);
});
