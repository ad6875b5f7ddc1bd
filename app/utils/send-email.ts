/*
 * Builds a "mailto:" link from recipients and optional fields, and opens it through the platform.
 * Building is separate from opening, so the link can be checked without a device.
 */
import { canOpenUrl, openUrl } from 'app/platform/url-opener';

type Addresses = string | readonly string[] | null;

export interface EmailOptions {
  cc?: Addresses;
  bcc?: Addresses;
  subject?: string | null;
  body?: string | null;
  checkCanOpen?: boolean;
}

const joined = (addresses: Addresses | undefined): string | null | undefined =>
  Array.isArray(addresses) ? addresses.join(',') : (addresses as string | null | undefined);

/** Mail applications expect the stricter encoding, which also encodes ! ' ( ) *. */
const encodeStrictly = (text: string): string =>
  encodeURIComponent(text).replace(/[!'()*]/g, (character) => `%${character.charCodeAt(0).toString(16).toUpperCase()}`);

export const emailLink = (recipients?: Addresses, { cc, bcc, subject, body }: EmailOptions = {}): string => {
  const to = joined(recipients);
  // Without a recipient the other fields are dropped too, even a subject.
  if (!to) return 'mailto:';
  const fields = { cc: joined(cc), bcc: joined(bcc), subject, body };
  // Undefined fields are left out, but null and empty ones stay: a cc of [''] gives "cc=".
  const query = Object.entries(fields)
    .filter(([, value]) => value !== undefined)
    .map(([name, value]) => `${name}=${encodeStrictly(value ?? '')}`)
    .join('&');
  // The joined list is encoded as a whole, so its commas become %2C. An empty query adds no
  // question mark.
  return `mailto:${encodeURIComponent(to)}${query && `?${query}`}`;
};

/** Opens the device's email application. Rejects if there is none. */
export const sendEmail = async (recipients?: Addresses, options: EmailOptions = {}): Promise<void> => {
  const link = emailLink(recipients, options);
  // Passing false for checkCanOpen skips the question to the platform and tries to open the link
  // directly.
  if ((options.checkCanOpen ?? true) && !(await canOpenUrl(link))) throw new Error('Provided URL can not be handled');
  await openUrl(link);
};
