import type { BrowserColors } from './in-app-browser';
import { openUrl } from './url-opener.web';

/** A page opens other pages in a tab of their own. */
export const showAddress = (url: string, _colors?: BrowserColors): Promise<void> => openUrl(url);
