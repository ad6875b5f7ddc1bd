import { IntlMessageFormat } from 'intl-messageformat';
import { formatDate as formatDatePattern, parseDateToUTC } from 'app/utils/dates';
import { defaultLocale, getTranslations } from './translations';
import type { Texts } from './texts';

export type TextValues = Readonly<Record<string, string | number | null | undefined>>;
export type Translate = (key: string, values?: TextValues) => string;
export type FormatDate = (
  date: Date | string | number,
  local?: boolean,
  format?: string | Intl.DateTimeFormatOptions,
) => string;
export type FormatTime = (date: Date | string | number, options?: Intl.DateTimeFormatOptions) => string;

export interface Formatter {
  locale: string;
  messages: Texts | undefined;
  translate: Translate;
  formatDate: FormatDate;
  formatTime: FormatTime;
}

/** Both languages know only "one" and "other", and not every phone brings plural rules of its own. */
const pluralRules = { select: (count: number) => (count === 1 ? 'one' : 'other') } as Intl.PluralRules;

const formatters = {
  getNumberFormat: (...args: ConstructorParameters<typeof Intl.NumberFormat>) => new Intl.NumberFormat(...args),
  getDateTimeFormat: (...args: ConstructorParameters<typeof Intl.DateTimeFormat>) => new Intl.DateTimeFormat(...args),
  getPluralRules: () => pluralRules,
} as unknown as NonNullable<ConstructorParameters<typeof IntlMessageFormat>[3]>['formatters'];

const toDate = (date: Date | string | number): Date => (date instanceof Date ? date : new Date(date));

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
      if (text === undefined) return key;
      if (!text.includes('{')) return text;
      try {
        return String(parse(key, text)?.format(values) ?? text);
      } catch {
        return text;
      }
    },
    formatDate: (date, local = true, format) => {
      if (local) return formatDatePattern(date, typeof format === 'string' ? format : 'MM/DD/YYYY');
      const options = typeof format === 'object' ? format : undefined;
      return new Intl.DateTimeFormat(locale, { ...options, timeZone: 'UTC' }).format(parseDateToUTC(date));
    },
    formatTime: (date, options = { hour: 'numeric', minute: 'numeric' }) =>
      new Intl.DateTimeFormat(locale, options).format(toDate(date)),
  };
};
