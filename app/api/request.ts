import { serviceAddresses } from 'app/config/environments';
import type { ParsedAnswer, SavedOffline } from 'app/services/http-client';
import { UnusableAnswerError } from 'app/services/http-errors';

export const JSON_OPTIONS = { headers: { 'Content-Type': 'application/json' } };

export const esb = (): string => serviceAddresses().esb;
export const core = (): string => serviceAddresses().core;

/** Encodes an id or a name as one part of an address. */
export const segment = (value: string | number): string => {
  const part = encodeURIComponent(value);
  // A part that is only "." or ".." leads to another address, even when it is encoded once. So it is encoded twice.
  return /^\.{1,2}$/.test(part) ? part.replaceAll('.', '%252E') : part;
};

/** The body that a call promises: a list of records, one record with these fields, or any JSON, which nobody relies on. */
type Promised = 'list' | 'anything' | readonly string[];

const isRecord = (value: unknown): value is Record<string, unknown> => typeof value === 'object' && value !== null && !Array.isArray(value);

const keeps = (body: unknown, promised?: Promised): boolean => {
  if (promised === 'anything') return true;
  if (!promised) return typeof body === 'object' && body !== null;
  if (promised === 'list') return Array.isArray(body) && body.every(isRecord);
  return isRecord(body) && promised.every((field) => body[field] !== undefined && body[field] !== null);
};

/**
 * Returns the body of an answer, for reads and for writes that are never queued. Services sometimes answer 200 without the
 * promised data. That counts as a failure, so callers can rely on the shape of the body.
 */
export const bodyOf = async <Body>(answer: Promise<unknown>, promised?: Promised): Promise<Body> => {
  const { body } = (await answer) as ParsedAnswer<Body>;
  if (!keeps(body, promised)) throw new UnusableAnswerError();
  return body;
};

/** For writes of one record that are answered with a list of this record. Returns undefined if the write was queued. */
export const firstSaved = async <Saved extends object>(
  answer: Promise<ParsedAnswer<unknown> | SavedOffline>,
): Promise<Saved | undefined> => {
  if ((await answer).saveOffline) return undefined;
  const [saved] = await bodyOf<Saved[]>(answer, 'list');
  if (!saved) throw new UnusableAnswerError();
  return saved;
};
