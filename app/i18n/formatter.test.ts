/*
 * Tests the path from nested text tables to finished texts, dates and times, including what
 * happens to unknown keys, languages and missing values. The formatter's cache of date formats
 * lives as long as the module, so tests share it, and the cache test has to fill it before
 * counting. The last test compares the real tables and fails when a new English text lacks its
 * Spanish counterpart.
 */
import type { TextKey } from 'app/i18n/texts';
import { getLocales } from 'expo-localization';
import { en } from './en';
import { es } from './es';
import { createFormatter } from './formatter';
import { flattenTranslations, formatLocale, getDeviceLanguage, getTranslations } from './translations';

jest.mock('expo-localization', () => ({ getLocales: jest.fn(() => [{ languageCode: 'en' }]) }));

const english = createFormatter('en');

test.each([
  ['en', 'global.ok', undefined, 'ok'],
  ['es', 'global.ok', undefined, 'ok'],
  ['es', 'global.settings', undefined, 'configuración'],
  ['en', 'global.days', { amount: 1 }, 'day'],
  ['en', 'global.days', { amount: 0 }, 'days'],
  ['es', 'global.days', { amount: 2 }, 'días'],
  ['en', 'global.completed', { progress: 40 }, '40% completed'],
  ['en', 'nobody.wrote.this', undefined, 'nobody.wrote.this'],
  ['en', 'ranks.error.neverSeenBefore', undefined, 'Sorry, Something Went Wrong: Please try again later.'],
  ['en', 'constructor', undefined, 'constructor'],
  // Without its value, the text keeps its placeholder.
  ['en', 'global.completed', undefined, '{progress}% completed'],
  ['fr', 'global.ok', undefined, 'global.ok'],
])('in %s, translates %s with %j as %s', (language, key, values, text) => {
  // The cast gets unknown keys past the compiler, so that their fallback at run time can be
  // tested.
  expect(createFormatter(language).translate(key as TextKey, values)).toBe(text);
});

/** Checked by the compiler: the marked lines must stay errors. */
test('rejects a misspelt key at compile time, alone or joined', () => {
  // Declared as string on purpose. Without the annotation, the joined key would have the exact
  // type "app.error.timeOut" and wouldn't test keys whose ending is unknown.
  const code: string = 'timeOut';
  // @ts-expect-error a misspelt key
  english.translate('global.colse');
  // @ts-expect-error no text begins like this
  english.translate(`unit.eror.${code}`);
  expect(english.translate(`app.error.${code}`)).toBe('We cannot complete that task right now.');
});

test('formats dates and times', () => {
  expect(english.formatDate('2026-04-05')).toBe('04/05/2026');
  expect(english.formatDate('2026-04-05', true, 'MMM D, YYYY')).toBe('Apr 5, 2026');
  // In UTC this moment is already 05:30 on 6 April. The expected 5 April shows that the day as
  // written counts, not the converted one.
  expect(english.formatDate('2026-04-05T23:30:00-06:00', false)).toBe('4/5/2026');
  // Some platforms put a narrow no-break space before PM, which \s also matches.
  expect(english.formatTime(new Date(2026, 3, 5, 14, 7))).toMatch(/^2:07\sPM$/);
});

test('creates a date format again only when the user has travelled', () => {
  const moment = new Date(2026, 3, 5, 14, 7);
  // Fills the cache before the spy starts counting.
  english.formatTime(moment);
  const create = jest.spyOn(Intl, 'DateTimeFormat');
  english.formatTime(moment);
  expect(create).not.toHaveBeenCalled();
  // Time zones in use today differ from UTC by multiples of 15 minutes, so no earlier call can
  // have cached a format for 123.
  const offset = jest.spyOn(Date.prototype, 'getTimezoneOffset').mockReturnValue(-123);
  english.formatTime(moment);
  expect(create).toHaveBeenCalledTimes(1);
  // Phoenix and Denver only differ in July, Brisbane and Sydney only in January.
  for (const month of [6, 0]) {
    // Clears only the count, so each round expects exactly one new format.
    create.mockClear();
    // Needs a function with its own "this" to read the date asked about. The first round changes
    // only July's offset to -183, the second only January's, apart from today's if it falls in
    // that month. Both give a cache key not seen before.
    offset.mockImplementation(function (this: Date) {
      return this.getMonth() === month ? -183 : -123;
    });
    english.formatTime(moment);
    expect(create).toHaveBeenCalledTimes(1);
  }
  jest.restoreAllMocks();
});

test('joins nested keys without changing them', () => {
  // One inner key has a dot of its own. It must come out whole, not as a further level.
  const tree = { masquerade: { error: { 'invalid.emptyFields': 'a', other: 'b' } }, plain: 'c' };
  expect(flattenTranslations(tree)).toEqual({
    'masquerade.error.invalid.emptyFields': 'a',
    'masquerade.error.other': 'b',
    plain: 'c',
  });
  // Every object inherits toString, so a lookup without the own-key check would find a function
  // here.
  expect(getTranslations('toString')).toBeUndefined();
});

test.each([
  ['es', 'es'],
  ['fr', 'en'],
  [undefined, 'en'],
])('on a device set to %s, starts in %s', (languageCode, language) => {
  // Applies to one call only, after which the mock reports English again. The undefined case
  // stands for a device that lists no languages.
  jest.mocked(getLocales).mockReturnValueOnce((languageCode ? [{ languageCode }] : []) as never);
  expect(getDeviceLanguage()).toBe(language);
  expect(formatLocale('ES_mx')).toBe('es');
});

test('has a Spanish text for everything except the storefront', () => {
  const spanish = flattenTranslations(es);
  // Placeholders are removed first, and what remains must have three lowercase letters in a row to
  // count as words. A text such as "{progress}%" leaves only "%" and needs no translation.
  const missing = Object.entries(flattenTranslations(en)).filter(
    ([key, text]) => !key.startsWith('kiv.') && !Object.hasOwn(spanish, key) && /[a-z]{3}/.test(text.replace(/\{.*?\}/g, '')),
  );
  expect(missing.map(([key]) => key)).toEqual([]);
  // The Spanish table starts as a copy of the English one, so a text left untranslated still reads
  // as English.
  expect(createFormatter('es').translate('kiv.manageFundraisers')).toBe('Manage Fundraisers');
});
