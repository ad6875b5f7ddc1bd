import { serviceAddresses } from 'app/config/environments';
import type { ParsedAnswer, SavedOffline } from 'app/services/http-client';
import { UnusableAnswerError } from 'app/services/http-errors';

export const JSON_OPTIONS = { headers: { 'Content-Type': 'application/json' } };

export const esb = (): string => serviceAddresses().esb;
export const core = (): string => serviceAddresses().core;

/** An id or name as one part of an address. */
export const segment = (value: string | number): string => {
  const part = encodeURIComponent(value);
  // Alone, one or two dots lead to another address, encoded once as well.
  return /^\.{1,2}$/.test(part) ? part.replaceAll('.', '%252E') : part;
};

/** What a call promises: records, one record with these fields, or just something in JSON that nobody relies on. */
type Promised = 'list' | 'anything' | readonly string[];

const isRecord = (value: unknown): value is Record<string, unknown> => typeof value === 'object' && value !== null && !Array.isArray(value);

const keeps = (body: unknown, promised?: Promised): boolean => {
  if (promised === 'anything') return true;
  if (!promised) return typeof body === 'object' && body !== null;
  if (promised === 'list') return Array.isArray(body) && body.every(isRecord);
  return isRecord(body) && promised.every((field) => body[field] !== undefined && body[field] !== null);
};

/**
 * The body of an answer, for reads and for writes that are never queued. Services also answer 200 with nothing in it:
 * that is a failure, and whoever gets a body may trust its shape.
 */
export const bodyOf = async <Body>(answer: Promise<unknown>, promised?: Promised): Promise<Body> => {
  const { body } = (await answer) as ParsedAnswer<Body>;
  if (!keeps(body, promised)) throw new UnusableAnswerError();
  return body;
};

/** For writes of one record, answered by a list with it. Gives nothing while the write waits for the network. */
export const firstSaved = async <Saved extends object>(
  answer: Promise<ParsedAnswer<unknown> | SavedOffline>,
): Promise<Saved | undefined> => {
  if ((await answer).saveOffline) return undefined;
  const [saved] = await bodyOf<Saved[]>(answer, 'list');
  if (!saved) throw new UnusableAnswerError();
  return saved;
};
