import { act, render, screen } from '@testing-library/react-native';
import { NativePicker } from './native-picker.android';

jest.mock('@react-native-community/datetimepicker', () => 'DateTimePicker');

const start = new Date(2024, 0, 1, 8, 0);
const day = new Date(2024, 4, 20, 8, 0);
const time = new Date(2024, 0, 1, 15, 45);
const dialog = () => screen.getByTestId('dateTimePicker').props;
const answer = (type: string, date?: Date) => act(() => dialog().onChange({ type }, date));

test('date and time are asked one after the other; leaving the second drops both', () => {
  const [onResult, onDismiss] = [jest.fn(), jest.fn()];
  render(<NativePicker label="Start" isOpen date={start} mode="datetime" onResult={onResult} onDismiss={onDismiss} />);
  answer('set', day);
  expect([dialog().mode, dialog().value]).toEqual(['time', day]);
  answer('dismissed');
  expect(onDismiss).toHaveBeenCalledTimes(1);
  expect([dialog().mode, dialog().value]).toEqual(['date', start]);
  answer('set', day);
  answer('set', time);
  expect(onResult.mock.calls).toEqual([[new Date(2024, 4, 20, 15, 45)]]);
});

test('a new drawing of the screen behind leaves the open dialog alone', () => {
  const show = (onResult: jest.Mock) => (
    <NativePicker label="Start" isOpen date={start} mode="date" onResult={onResult} onDismiss={jest.fn()} />
  );
  const { rerender } = render(show(jest.fn()));
  // The dialog opens anew, at its first date, whenever it is given another function.
  const { onChange } = dialog();
  const latest = jest.fn();
  rerender(show(latest));
  expect(dialog().onChange).toBe(onChange);
  answer('set', day);
  expect(latest).toHaveBeenCalledWith(day);
});
