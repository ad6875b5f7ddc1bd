/*
 * Renders Button with changing props and checks its background after the styles are merged and
 * whether a press reaches the callback. Both tests use the same helper, which creates a new mock
 * for each button.
 */
import { fireEvent, render } from '@testing-library/react-native';
import { StyleSheet } from 'react-native';
import { Button } from './button';
import type { ButtonProps } from './button';

const draw = (props: Partial<ButtonProps>) => {
  const onPress = jest.fn();
  // The test id is derived from the label, because no `id` is given. Props that change the label
  // or set an `id` would make this query fail.
  const button = render(<Button label="save changes" onPress={onPress} {...props} />).getByTestId('saveChanges-button-testId');
  return { button, onPress, style: StyleSheet.flatten(button.props.style as object) as { backgroundColor?: string; height?: number } };
};

// The last two digits are the opacity: FF is opaque, and 80 is 128 of 255, about half.
test.each<[Partial<ButtonProps>, string]>([
  [{ color: 'red' }, '#CE1126FF'],
  [{ color: 'red', disabled: true }, '#CE112680'],
  [{ color: 'clear', disabled: true }, 'transparent'],
  [{ color: 'custom' }, 'transparent'],
  [{ color: 'program', program: 'ascenda' }, '#006B3FFF'],
  // A programme without its own colours must not lead to an invalid colour.
  [{ color: 'program', program: 'vocataLab' }, 'transparent'],
])('%j has the background %s', (props, color) => expect(draw(props).style.backgroundColor).toBe(color));

test('calls `onPress` unless it is disabled', () => {
  const active = draw({});
  fireEvent.press(active.button);
  expect(active.onPress).toHaveBeenCalledTimes(1);
  const disabled = draw({ disabled: true });
  fireEvent.press(disabled.button);
  expect(disabled.onPress).not.toHaveBeenCalled();
});
