/*
 * Checks that the sheet's bottom offset follows the keyboard events. The test fakes the measured
 * position of the sheet's container, sends the events through `DeviceEventEmitter` and reads the
 * resulting offset from the card's style.
 */
import { act, render } from '@testing-library/react-native';
import { createRef } from 'react';
import { DeviceEventEmitter, StyleSheet, Text, View } from 'react-native';
import { UtilsProvider } from 'app/i18n/utils-provider';
import { BottomModal } from './bottom-modal';

jest.mock('kit', () => ({ ...jest.requireActual('kit'), TvIconButton: () => null }));

test('moves a sheet above the keyboard, and back to the bottom when the keyboard closes', () => {
  const probe = createRef<View>();
  const { getByTestId } = render(
    <View ref={probe}>
      <BottomModal onClose={() => undefined} visible>
        <Text>PIN</Text>
      </BottomModal>
    </View>,
    { wrapper: UtilsProvider },
  );
  // A tab bar of 50 is between the sheet's container and the bottom of the screen.
  jest.mocked(probe.current ?? fail()).measureInWindow.mockImplementation((done) => done(0, 100, 400, 650));
  const tell = (event: string, screenY: number) =>
    act(() => DeviceEventEmitter.emit(event, { duration: 0, endCoordinates: { screenY, height: 800 - screenY } }));
  const bottom = () => StyleSheet.flatten(getByTestId('card-container-outer-layer').props.style).bottom;

  tell('keyboardDidShow', 500);
  // The container starts at 100 and is 650 high, so it ends at 750. The keyboard starts at 500 and
  // covers 750 - 500 = 250 of it.
  expect(bottom()).toBe(250);
  tell('keyboardDidHide', 800);
  expect(bottom()).toBe(0);
});
