import { preferredLanguages } from 'app/platform/locale';
import { en } from './en';
import { es } from './es';
import type { Texts } from './texts';

interface TextTree {
  readonly [key: string]: string | TextTree;
}

export const availableLocales: readonly string[] = ['en', 'es'];
export const defaultLocale = 'en';

/** Flattens nested texts into one table. Keys may contain dots, so a text can only be found by its whole key. */
export const flattenTranslations = (tree: TextTree): Texts => {
  const table: Record<string, string> = {};
  for (const [key, value] of Object.entries(tree)) {
    if (typeof value === 'string') {
      table[key] = value;
    } else {
      for (const [innerKey, text] of Object.entries(flattenTranslations(value))) table[`${key}.${innerKey}`] = text;
    }
  }
  return table;
};

const makers: Readonly<Record<string, () => Texts>> = {
  en: () => flattenTranslations(en),
  /** Texts without a Spanish translation appear in English. */
  es: () => ({ ...getTranslations('en'), ...flattenTranslations(es) }),
};
const tables = new Map<string, Texts>();

/** Creates a language's table on first use, because a start needs only one. */
export const getTranslations = (language: string): Texts | undefined => {
  if (!tables.has(language) && Object.hasOwn(makers, language)) tables.set(language, makers[language]?.() ?? {});
  return tables.get(language);
};

export const formatLocale = (tag: string): string => (tag.split(/[-_]/)[0] ?? '').toLowerCase();

/** The language a new installation starts in. */
export const getDeviceLanguage = (): string => {
  const [language] = preferredLanguages();
  return language && availableLocales.includes(language) ? language : defaultLocale;
};
