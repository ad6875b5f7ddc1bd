import { getCalendars, getLocales } from 'expo-localization';

/** Languages the user prefers, the first one most: "en", "es". */
export const preferredLanguages = (): string[] =>
  getLocales()
    .map(({ languageCode }) => languageCode)
    .filter((code) => code !== null);

export const deviceTimeZone = (): string =>
  getCalendars()[0]?.timeZone ?? Intl.DateTimeFormat().resolvedOptions().timeZone;
