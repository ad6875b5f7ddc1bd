import * as WebBrowser from 'expo-web-browser';
import { platformName } from './platform-name';
import { openUrl } from './url-opener';

/** Shows a web page over the application on iOS, in the system's browser elsewhere. */
export const showAddress = async (url: string): Promise<void> => {
  if (platformName === 'ios' && /^https?:/i.test(url)) await WebBrowser.openBrowserAsync(url);
  else await openUrl(url);
};
