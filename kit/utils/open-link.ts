import { Linking } from 'react-native';

/** Texts come from a service: a link in them may lead to a page, a mail or a call, and nowhere else. */
const isSafeLink = (address: string): boolean => /^(https?:\/\/|mailto:|tel:)/i.test(address.trim());

export const openLink = (address: string): void => {
  if (isSafeLink(address)) {
    // A device without a mail or telephone application has nothing to open the link with.
    Linking.openURL(address.trim()).catch(() => undefined);
  }
};
