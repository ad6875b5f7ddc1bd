import { Linking } from 'react-native';

/** The texts come from a service, so a link may only open a web page, an email or a telephone call. */
const isSafeLink = (address: string): boolean => /^(https?:\/\/|mailto:|tel:)/i.test(address.trim());

export const openLink = (address: string): void => {
  if (isSafeLink(address)) {
    // Opening fails on devices without a mail or telephone application.
    Linking.openURL(address.trim()).catch(() => undefined);
  }
};
