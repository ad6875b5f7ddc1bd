import type { BrowserColors } from './in-app-browser';
import { openUrl } from './url-opener.web';

/** Opens the page in a new tab. */
export const showAddress = (url: string, _colors?: BrowserColors): Promise<void> => openUrl(url);
