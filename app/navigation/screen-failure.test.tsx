import { fireEvent, render } from '@testing-library/react-native';
import { Text } from 'react-native';
import { ScreenBoundary } from './screen-failure';

jest.mock('@react-navigation/native', () => ({ useNavigation: () => ({ canGoBack: () => false }) }));
jest.mock('app/i18n/utils-provider', () => ({ useTranslate: () => (key: string) => key }));

test('a screen that cannot be drawn offers another try', () => {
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
  isBroken = false;
  fireEvent.press(getByText(/tryAgain/i));
  expect(getByText('content')).toBeTruthy();
});
