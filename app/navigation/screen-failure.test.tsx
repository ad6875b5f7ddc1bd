/*
 * Checks that pressing retry in the failure view renders the children again, with navigation and
 * texts mocked so that no container or provider is needed.
 */
import { fireEvent, render } from '@testing-library/react-native';
import { Text } from 'react-native';
import { ScreenBoundary } from './screen-failure';

jest.mock('@react-navigation/native', () => ({ useNavigation: () => ({ canGoBack: () => false }) }));
// Returns the key as the text, which is why the test can search for `tryAgain`.
jest.mock('app/i18n/utils-provider', () => ({ useTranslate: () => (key: string) => key }));

test('lets the user retry a screen that failed to render', () => {
  // React logs errors that a boundary catches, which would clutter the test output.
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
  let isBroken = true;
  const Screen = () => {
    if (isBroken) throw new Error('no such field');
    return <Text>content</Text>;
  };
  const { getByText } = render(
    <ScreenBoundary>
      <Screen />
    </ScreenBoundary>,
  );
  // Must come before the press, because the retry renders `Screen` again at once.
  isBroken = false;
  fireEvent.press(getByText(/tryAgain/i));
  expect(getByText('content')).toBeTruthy();
});
