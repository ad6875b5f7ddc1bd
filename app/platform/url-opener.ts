import { Linking } from 'react-native';
import { platformName } from './platform-name';

/** Whether some application of the device handles the link. */
export const canOpenUrl = (url: string): Promise<boolean> => Linking.canOpenURL(url);

/** Opens a link outside the application: web page, mail composer, telephone, store. */
export const openUrl = async (url: string): Promise<void> => {
  await Linking.openURL(url);
};

/** iOS asks before it calls. */
export const phoneUrl = (number: string): string => `${platformName === 'ios' ? 'telprompt' : 'tel'}:${number}`;
