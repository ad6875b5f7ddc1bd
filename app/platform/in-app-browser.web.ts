import { openUrl } from './url-opener.web';

/** A page opens other pages in a tab of their own. */
export const showAddress = (url: string): Promise<void> => openUrl(url);
