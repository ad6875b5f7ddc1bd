import { act, render, screen } from '@testing-library/react-native';
import { NativePicker } from './native-picker.android';

jest.mock('@react-native-community/datetimepicker', () => 'DateTimePicker');

const start = new Date(2024, 0, 1, 8, 0);
/**
 * `day` and `time` differ in both date and hour, so the expected result, 20 May at 15:45, shows
 * which part came from which answer.
 */
const day = new Date(2024, 4, 20, 8, 0);
const time = new Date(2024, 0, 1, 15, 45);
const dialog = () => screen.getByTestId('dateTimePicker').props;
const answer = (type: string, date?: Date) => act(() => dialog().onChange({ type }, date));

test('asks for the date, then the time; cancelling the time discards both', () => {
  const [onResult, onDismiss] = [jest.fn(), jest.fn()];
  render(<NativePicker label="Start" isOpen date={start} mode="datetime" onResult={onResult} onDismiss={onDismiss} />);
  answer('set', day);
  expect([dialog().mode, dialog().value]).toEqual(['time', day]);
  answer('dismissed');
  expect(onDismiss).toHaveBeenCalledTimes(1);
  // After the cancellation the dialog is back at `start`, not at the discarded day.
  expect([dialog().mode, dialog().value]).toEqual(['date', start]);
  answer('set', day);
  answer('set', time);
  // Comparing all calls also proves that the cancelled round reported nothing.
  expect(onResult.mock.calls).toEqual([[new Date(2024, 4, 20, 15, 45)]]);
});

test('keeps the open dialog when the screen behind it renders again', () => {
  const show = (onResult: jest.Mock) => (
    <NativePicker label="Start" isOpen date={start} mode="date" onResult={onResult} onDismiss={jest.fn()} />
  );
  const { rerender } = render(show(jest.fn()));
  // Android reopens the dialog at its first date whenever `onChange` is a different function.
  const { onChange } = dialog();
  const latest = jest.fn();
  rerender(show(latest));
  expect(dialog().onChange).toBe(onChange);
  answer('set', day);
  expect(latest).toHaveBeenCalledWith(day);
});
