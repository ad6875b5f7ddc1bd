import { serviceAddresses } from 'app/config/environments';
import type { ParsedAnswer } from 'app/services/http-client';

export const JSON_OPTIONS = { headers: { 'Content-Type': 'application/json' } };

export const esb = (): string => serviceAddresses().esb;
export const core = (): string => serviceAddresses().core;

/** An id or name as one part of an address. */
export const segment = (value: string | number): string => {
  const part = encodeURIComponent(value);
  // Alone, one or two dots lead to another address, encoded once as well.
  return /^\.{1,2}$/.test(part) ? part.replaceAll('.', '%252E') : part;
};

/** For reads, and for writes that are sent at once: what is never queued always has an answer with a body. */
export const bodyOf = async <Body>(answer: Promise<unknown>): Promise<Body> => ((await answer) as ParsedAnswer<Body>).body;
