/*
 * Checks the text field from the outside, through its value, its callbacks and the colour of its
 * frame. Red stands for an error, blue for the focus, green for valid, and white for enabled or
 * disabled. The cases cover which text is reported, which status remains after the focus is lost,
 * and how a password is revealed.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { TvInputPassword } from './tv-input-password';
import { TvInputText } from './tv-input-text';
import type { InputTextHandle, TvInputTextProps } from './tv-input-text';

const field = () => screen.getByTestId('field');
/** The colour of the frame's border shows the status. */
const border = () => {
  // The frame is the outermost element, so the root of the rendered tree has the border. Its style
  // is a list, which has to be flattened before a colour can be read.
  const frame = screen.toJSON() as unknown as { props: { style: object } };
  return (StyleSheet.flatten(frame.props.style) as { borderColor: string }).borderColor;
};
const show = (props: TvInputTextProps) => <TvInputText testID="field" label="Name" {...props} />;

// No test advances the clock, so timers started by the field do not fire during a test.
beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('applies the mask to typed text, but not to text set by the caller', () => {
  const onChangeText = jest.fn();
  let handle: InputTextHandle | undefined;
  const props = { mask: (text: string) => text.toUpperCase(), onChangeText, interactionsRef: (given: InputTextHandle) => (handle = given) };
  const { rerender } = render(show(props));
  fireEvent.changeText(field(), 'abc');
  expect(field().props.value).toBe('ABC');
  expect(onChangeText).toHaveBeenLastCalledWith('ABC');
  // Needs `act` because the handle sets state outside an event of the testing library.
  act(() => handle?.forceValue('abc'));
  expect(field().props.value).toBe('abc');
  rerender(show({ ...props, value: 'new' }));
  expect(field().props.value).toBe('new');
  expect(onChangeText).toHaveBeenCalledTimes(1);
});

test('returns to the previous status after the focus is lost, or to enabled if the user has typed', () => {
  const onFocus = jest.fn();
  render(show({ value: 'a', showInlineValidation: true, hasError: true, onFocus }));
  expect(border()).toBe('#DD0000');
  fireEvent(field(), 'focus');
  expect(border()).toBe('#067EEB');
  // One focus makes two calls: one with the event, and one without it after the status change.
  expect(onFocus).toHaveBeenCalledTimes(2);
  fireEvent(field(), 'blur');
  expect(border()).toBe('#DD0000');
  fireEvent(field(), 'focus');
  fireEvent.changeText(field(), 'ab');
  fireEvent(field(), 'blur');
  // The text changed from a to ab since the focus, so the error is not restored.
  expect(border()).toBe('#FFFFFF');
});

test.each([
  ['valid after an error', { hasError: true }, { isValid: true }, '#039B03'],
  ['rejected', {}, { hasError: true }, '#DD0000'],
  ['no longer rejected', { hasError: true }, {}, '#FFFFFF'],
])('a field that becomes %s while focused keeps that look when it loses the focus', (_, before, after, expected) => {
  const { rerender } = render(show({ showInlineValidation: true, value: 'a', ...before }));
  fireEvent(field(), 'focus');
  fireEvent.changeText(field(), 'ab');
  // The new flags arrive after the typing, so the blur finds no change of text since then.
  rerender(show({ showInlineValidation: true, value: 'ab', ...after }));
  fireEvent(field(), 'blur');
  expect(border()).toBe(expected);
});

test('valid takes precedence over an error, and a field that is enabled again shows its current status', () => {
  const flags = { showInlineValidation: true, hasError: true };
  const { rerender } = render(show({ ...flags, isValid: true }));
  expect(border()).toBe('#039B03');
  rerender(show({ isValid: true, editable: false }));
  expect(border()).toBe('#FFFFFF');
  rerender(show({ ...flags, editable: true }));
  // The error flag returns together with `editable`, and `isValid` is gone, so the frame is red.
  expect(border()).toBe('#DD0000');
});

test('hides a password until the user asks to see it', () => {
  render(<TvInputPassword testID="field" value="secret" />);
  expect(field().props.secureTextEntry).toBe(true);
  fireEvent.press(screen.getByRole('button', { name: 'Show password' }));
  expect(field().props.secureTextEntry).toBe(false);
});
