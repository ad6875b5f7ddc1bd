import type { FailedResponse } from '../http-errors';

/** Whatever a service says, nobody's work is held back longer than this, in ms. */
const LONGEST = 60 * 60_000;

/** Until when a service asks to be left alone, in ms since the epoch: it names seconds or a date. */
export const patienceOf = ({ headers, response }: FailedResponse): number | undefined => {
  const text = (headers ?? response?.headers)?.get('Retry-After');
  if (!text) return undefined;
  const wanted = /^\s*\d+\s*$/.test(text) ? Date.now() + 1000 * Number(text) : Date.parse(text);
  return wanted > Date.now() ? Math.min(wanted, Date.now() + LONGEST) : undefined;
};

/** What is left of that patience; a clock that was set back meanwhile doesn't make it longer. */
export const patientUntil = (notBefore = 0): number => (notBefore > Date.now() + LONGEST ? 0 : notBefore);
