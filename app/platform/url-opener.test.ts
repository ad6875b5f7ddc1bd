/*
 * Checks that `openUrl` encodes blanks only: an existing `%40` must not be encoded again and
 * become `%2540`.
 */
import { Linking } from 'react-native';
import { openUrl } from './url-opener';

test('opens telephone numbers with blanks, and leaves encoded links as they are', async () => {
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(true);
  await openUrl('tel:555 010 1234');
  await openUrl('mailto:a%40b.org?subject=Two%20words');
  expect(open.mock.calls).toEqual([['tel:555%20010%201234'], ['mailto:a%40b.org?subject=Two%20words']]);
});
