import { EVENTS_FILTER, EVENTS_KEYS_TO_HASH, READABLE_KEYS, RECORD_KEYS } from './report-filters';

const MAX_DEPTH = 30;

/**
 * Removes queries and login names from all addresses in a text: queries contain session tokens and names, and some paths
 * contain login names. The report client also records addresses by itself.
 */
const withoutSecrets = (text: string): string =>
  text.replace(/(\/[^\s?"']*)\?[^\s"']*/g, '$1').replace(/(\/users\/)(?!\d+(?:[/\s"']|$))[^/\s"']+/g, '$1***');

const stars = (value: unknown): string => '*'.repeat(typeof value === 'string' ? value.length : 3);

/** Numbers too: a telephone number or a zip code may be one. */
const isContent = (value: unknown): boolean => ['string', 'number'].includes(typeof value) || value instanceof Date;

/** Every recorded push message has this field, whatever the platform. Its texts name a scout. */
const isPushMessage = (record: object): boolean => 'userInteraction' in record;

/** Within personal data, `readable` lists the names of the fields that aren't masked. */
const masked = (value: unknown, ancestors: readonly object[], readable?: readonly string[], key = ''): unknown => {
  if (readable && !readable.includes(key) && isContent(value)) return stars(value);
  if (typeof value === 'string') return withoutSecrets(value);
  if (typeof value !== 'object' || value === null) return value;
  if (value instanceof Date) return value;
  if (ancestors.includes(value) || ancestors.length > MAX_DEPTH) return '[omitted]';
  const within = [...ancestors, value];
  if (Array.isArray(value)) return value.map((element) => masked(element, within, readable, key));
  const record = toRecord(value);
  if (!record) return '[object]';
  const readableHere = readable ?? (isPushMessage(record) ? RECORD_KEYS : undefined);
  return Object.fromEntries(
    Object.entries(record).map(([name, field]) => {
      const fieldKey = name.toLowerCase();
      const isSecret = EVENTS_KEYS_TO_HASH.has(fieldKey) && field !== undefined && field !== null && field !== '';
      if (isSecret) return [name, stars(field)];
      if (/^(http\.query|query_string)$/.test(name)) return [name, ''];
      return [name, masked(field, within, readableHere ?? READABLE_KEYS.get(fieldKey), fieldKey)];
    }),
  );
};

/**
 * The content of errors and `Headers` doesn't show up in `Object.entries`, so it is copied here. Other class instances are
 * left out: some, such as the report client's trace objects, refer to half the application.
 */
const toRecord = (value: object): object | undefined => {
  if (typeof Headers !== 'undefined' && value instanceof Headers) return headerRecord(value);
  if (value instanceof Error) return { ...value, name: value.name, message: value.message };
  const prototype: unknown = Object.getPrototypeOf(value);
  return prototype === null || prototype === Object.prototype ? value : undefined;
};

export const headerRecord = (headers?: Headers): Record<string, string> => {
  const record: Record<string, string> = {};
  headers?.forEach((value, name) => {
    record[name] = value;
  });
  return record;
};

const remove = (event: object, path: string): void => {
  const names = path.split('.');
  const last = names.pop() ?? '';
  let parent: unknown = event;
  for (const name of names) parent = (parent as Record<string, unknown> | undefined)?.[name];
  if (typeof parent === 'object' && parent !== null) delete (parent as Record<string, unknown>)[last];
};

/** Returns a copy of the event without personal data and credentials. This is the last step before it leaves the device. */
export const beforeSend = <Event extends object>(event: Event): Event => {
  const copy = masked(event, []) as Event;
  for (const path of EVENTS_FILTER) remove(copy, path);
  return copy;
};
