import * as WebBrowser from 'expo-web-browser';
import { platformName } from './platform-name';
import { openUrl } from './url-opener';

export interface BrowserColors {
  toolbarColor?: string;
  controlsColor?: string;
}

/** Shows a web page over the application on iOS, in the system's browser elsewhere or when that fails. */
export const showAddress = async (url: string, colors: BrowserColors = {}): Promise<void> => {
  if (platformName === 'ios' && /^https?:/i.test(url)) {
    try {
      await WebBrowser.openBrowserAsync(url, colors);
      return;
    } catch {
      // The system's browser is the other way to the same page.
    }
  }
  await openUrl(url);
};
