import { refuse } from './service-error';

/** The functions below read request bodies that haven't been validated. */
export type Fields = Readonly<Record<string, unknown>>;

export const isFields = (value: unknown): value is Fields => typeof value === 'object' && value !== null && !Array.isArray(value);

export const asFields = (value: unknown): Fields => (isFields(value) ? value : {});

export const asList = (value: unknown): readonly unknown[] => (Array.isArray(value) ? value : []);

/** Requires the body to be a list of records. */
export const listOf = (body: unknown): readonly Fields[] =>
  Array.isArray(body) && body.every(isFields) ? body : refuse(400, 'A list of records is expected');

/** Accepts ids and dates as numbers or strings. Returns "" for anything else. */
export const asText = (value: unknown): string => (typeof value === 'string' ? value : typeof value === 'number' ? String(value) : '');

export const asNumber = (value: unknown): number => {
  const number = typeof value === 'string' && value.trim() === '' ? NaN : Number(value);
  return typeof value === 'boolean' || value === null || !Number.isFinite(number) ? 0 : number;
};

/** True for `true` and for the string "True", which some records use. */
export const asFlag = (value: unknown): boolean => value === true || (typeof value === 'string' && value.toLowerCase() === 'true');
