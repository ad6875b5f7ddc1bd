import * as WebBrowser from 'expo-web-browser';
import { platformName } from './platform-name';
import { openUrl } from './url-opener';

export interface BrowserColors {
  toolbarColor?: string;
  controlsColor?: string;
}

/** Shows a web page above the application on iOS. Uses the system's browser on other platforms, or if that fails. */
export const showAddress = async (url: string, colors: BrowserColors = {}): Promise<void> => {
  if (platformName === 'ios' && /^https?:/i.test(url)) {
    try {
      await WebBrowser.openBrowserAsync(url, colors);
      return;
    } catch {
      // Continue with the system's browser.
    }
  }
  await openUrl(url);
};
