import { hasIdentityChanged } from 'app/config/async-context';
import { showAddress } from 'app/platform/in-app-browser';
import type { BrowserColors } from 'app/platform/in-app-browser';

/**
 * What a member or a service wrote as an address, ready to open: a page, a mail, a call or a map. Leaders type
 * "troop45.org", so a page needs no scheme. Everything else, such as code, is no address at all.
 */
export const toOpenableAddress = (text: string): string | undefined => {
  const address = text.trim();
  if (/^(?:https?:\/\/|mailto:|tel:|geo:|maps:)/i.test(address)) return address;
  const page = address.replace(/^\/\//, '');
  return /^[\p{L}\d-]+(?:\.[\p{L}\d-]+)+(?:[:/?#]|$)/u.test(page) ? `https://${page}` : undefined;
};

/** The one way to open what others typed. A device that can't open it has nothing to show for the tap. */
export const openAddress = async (text: string, colors?: BrowserColors): Promise<void> => {
  const address = toOpenableAddress(text);
  if (address && !hasIdentityChanged()) await showAddress(address, colors).catch(() => undefined);
};
