import { hasIdentityChanged } from 'app/config/async-context';
import { showAddress } from 'app/platform/in-app-browser';
import type { BrowserColors } from 'app/platform/in-app-browser';

/**
 * Turns an address typed by a user or sent by a service into a URL for a web page, email, telephone call or map. Leaders
 * type "troop45.org", so web pages need no scheme. Returns undefined for everything else, such as code.
 */
export const toOpenableAddress = (text: string): string | undefined => {
  const address = text.trim();
  if (/^(?:https?:\/\/|mailto:|tel:|geo:|maps:)/i.test(address)) return address;
  const page = address.replace(/^\/\//, '');
  return /^[\p{L}\d-]+(?:\.[\p{L}\d-]+)+(?:[:/?#]|$)/u.test(page) ? `https://${page}` : undefined;
};

/** Always use this to open an address that others have typed. Does nothing if the device can't open it. */
export const openAddress = async (text: string, colors?: BrowserColors): Promise<void> => {
  const address = toOpenableAddress(text);
  if (address && !hasIdentityChanged()) await showAddress(address, colors).catch(() => undefined);
};
