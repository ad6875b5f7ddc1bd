/*
 * Drives an accordion through presses and new properties, and checks whether its body is in the
 * tree. The header is found by a test id that contains its current state.
 */
import { fireEvent, render } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Accordion } from './accordion';

test('opens on a press and closes on every change of `forceCollapse`', () => {
  const draw = (forceCollapse: boolean) => (
    <Accordion forceCollapse={forceCollapse} label="Language">
      <Text>English</Text>
    </Accordion>
  );
  const { getByTestId, queryByText, rerender } = render(draw(false));
  const open = () => fireEvent.press(getByTestId('language-accordion-collapsed-testId'));
  expect(queryByText('English')).toBeNull();
  open();
  expect(getByTestId('language-accordion-expanded-testId')).toBeTruthy();
  rerender(draw(true));
  expect(queryByText('English')).toBeNull();
  open();
  // The value stays `true` here, so the opened body remains. Only the switch back to `false`
  // closes it.
  rerender(draw(true));
  expect(queryByText('English')).toBeTruthy();
  rerender(draw(false));
  expect(queryByText('English')).toBeNull();
});
