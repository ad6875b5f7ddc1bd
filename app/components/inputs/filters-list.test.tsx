import { fireEvent, render } from '@testing-library/react-native';
import { UtilsProvider } from 'app/i18n/utils-provider';
import { FiltersList } from './filters-list';

const filters = [
  { type: 'status', name: 'completed', selected: true, value: 'kept' },
  { type: 'category', name: 'elective' },
];

const draw = (filterImmediately: boolean) => {
  const onFiltersChange = jest.fn();
  const screen = render(<FiltersList filterImmediately={filterImmediately} filters={filters} onFiltersChange={onFiltersChange} />, {
    wrapper: UtilsProvider,
  });
  return { ...screen, onFiltersChange };
};

test('reports the whole list on every change', () => {
  const { getByTestId, onFiltersChange } = draw(true);
  fireEvent.press(getByTestId('completed-checked-testId'));
  expect(onFiltersChange).toHaveBeenCalledWith(
    [
      { type: 'status', name: 'completed', selected: false, value: 'kept' },
      { type: 'category', name: 'elective', selected: false },
    ],
    false,
  );
});

test('reports changes only after a press of the button if `filterImmediately` is off', () => {
  const { getByTestId, onFiltersChange } = draw(false);
  const button = () => getByTestId('showResults-button-testId');
  fireEvent.press(button());
  fireEvent.press(getByTestId('elective-unchecked-testId'));
  expect(onFiltersChange).not.toHaveBeenCalled();
  fireEvent.press(button());
  expect(onFiltersChange).toHaveBeenCalledWith(expect.anything(), true);
});
