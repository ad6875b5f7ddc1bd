import { IntlMessageFormat } from 'intl-messageformat';
import { formatPattern, parseDateToUTC, toDate } from 'app/utils/dates';
import { defaultLocale, getTranslations } from './translations';
import type { Known, Texts } from './texts';

export type TextValues = Readonly<Record<string, string | number | null | undefined>>;
export type Translate = <Key extends string>(key: Known<Key>, values?: TextValues) => string;
export type FormatDate = (date: Date | string | number, local?: boolean, format?: string | Intl.DateTimeFormatOptions) => string;
export type FormatTime = (date: Date | string | number, options?: Intl.DateTimeFormatOptions) => string;

export interface Formatter {
  locale: string;
  messages: Texts | undefined;
  translate: Translate;
  formatDate: FormatDate;
  formatTime: FormatTime;
}

/** Both languages need only "one" and "other". */
const pluralRules = { select: (count: number) => (count === 1 ? 'one' : 'other') } as Intl.PluralRules;

// Phones have no plural rules of their own. Without this, the message library refuses to format plurals.
(Intl as { PluralRules?: unknown }).PluralRules ??= function PluralRules() {
  return pluralRules;
};

const dateFormats = new Map<string, Intl.DateTimeFormat>();

const thisYear = new Date().getFullYear();
const JANUARY = Date.UTC(thisYear, 0, 15);
const JULY = Date.UTC(thisYear, 6, 15);
const getOffset = (moment: number): number => new Date(moment).getTimezoneOffset();

/**
 * Keeps each format, because creating one is slow. A format keeps its time zone, so users who travel need a new one. Some time
 * zones agree for half of the year, such as Phoenix and Denver in winter.
 */
const getDateFormat = (locale: string, options: Intl.DateTimeFormatOptions): Intl.DateTimeFormat => {
  const key = JSON.stringify([locale, options, getOffset(Date.now()), getOffset(JANUARY), getOffset(JULY)]);
  const known = dateFormats.get(key);
  if (known) return known;
  const created = new Intl.DateTimeFormat(locale, options);
  dateFormats.set(key, created);
  return created;
};

const formatters = {
  getNumberFormat: (...args: ConstructorParameters<typeof Intl.NumberFormat>) => new Intl.NumberFormat(...args),
  getDateTimeFormat: (...args: ConstructorParameters<typeof Intl.DateTimeFormat>) => new Intl.DateTimeFormat(...args),
  getPluralRules: () => pluralRules,
} as unknown as NonNullable<ConstructorParameters<typeof IntlMessageFormat>[3]>['formatters'];

/** The platform's formatter throws if the date is invalid, which would crash the screen. */
const write = (locale: string, moment: number, options: Intl.DateTimeFormatOptions): string =>
  Number.isNaN(moment) ? 'Invalid Date' : getDateFormat(locale, options).format(moment);

/** Texts, dates and times of one language. */
export const createFormatter = (language: string): Formatter => {
  const locale = language || defaultLocale;
  const messages = getTranslations(locale);
  const parsed = new Map<string, IntlMessageFormat | null>();

  const parse = (key: string, text: string): IntlMessageFormat | null => {
    let message = parsed.get(key);
    if (message === undefined) {
      try {
        message = new IntlMessageFormat(text, locale, undefined, { formatters, ignoreTag: true });
      } catch {
        message = null;
      }
      parsed.set(key, message);
    }
    return message;
  };

  return {
    locale,
    messages,
    translate: (key, values) => {
      const text = messages && Object.hasOwn(messages, key) ? messages[key] : undefined;
      // Services add new error codes at any time. Users then read a general message.
      if (text === undefined) return (/\.errors?\./.test(key) && messages?.['global.defaultError']) || key;
      if (!text.includes('{')) return text;
      try {
        return String(parse(key, text)?.format(values) ?? text);
      } catch {
        return text;
      }
    },
    formatDate: (date, local = true, format) => {
      if (local) return formatPattern(date, typeof format === 'string' ? format : 'MM/DD/YYYY');
      const options = typeof format === 'object' ? format : undefined;
      return write(locale, parseDateToUTC(date), { ...options, timeZone: 'UTC' });
    },
    formatTime: (date, options = { hour: 'numeric', minute: 'numeric' }) => write(locale, toDate(date).getTime(), options),
  };
};

/** Translates texts for the support team, which reads English whatever the user's language. */
export const toEnglish = createFormatter(defaultLocale).translate;
