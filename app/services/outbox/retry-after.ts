import { isTooFarAhead } from 'app/utils/clock';
import type { FailedResponse } from '../http-errors';

/** The longest wait that a service can ask for, in ms. */
const LONGEST = 60 * 60_000;

/** Until when a service wants no requests, in ms since the epoch. Its `Retry-After` header holds seconds or a date. */
export const patienceOf = ({ headers, response }: FailedResponse): number | undefined => {
  const text = (headers ?? response?.headers)?.get('Retry-After');
  if (!text) return undefined;
  const wanted = /^\s*\d+\s*$/.test(text) ? Date.now() + 1000 * Number(text) : Date.parse(text);
  return wanted > Date.now() ? Math.min(wanted, Date.now() + LONGEST) : undefined;
};

/** Ignores a time that is too far ahead: the device's clock was set back meanwhile, which must not prolong the wait. */
export const patientUntil = (notBefore = 0): number => (isTooFarAhead(notBefore, LONGEST) ? 0 : notBefore);
