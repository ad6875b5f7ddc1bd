import { Linking } from 'react-native';
import { platformName } from './platform-name';

/** Whether an application on the device can open the link. */
export const canOpenUrl = (url: string): Promise<boolean> => Linking.canOpenURL(url);

/**
 * Opens a link outside the application: a web page, an email, a telephone call or the app store. iOS 16 opens no link with
 * blanks, which telephone numbers contain.
 */
export const openUrl = async (url: string): Promise<void> => {
  await Linking.openURL(url.replaceAll(' ', '%20'));
};

/** With "telprompt", iOS asks the user before it calls. */
export const phoneUrl = (number: string): string => `${platformName === 'ios' ? 'telprompt' : 'tel'}:${number}`;
