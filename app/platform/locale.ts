import { getLocales } from 'expo-localization';

/** Codes of the languages the user prefers, the first one most: "en", "es". */
export const preferredLanguages = (): string[] => {
  try {
    return getLocales().flatMap(({ languageCode }) => languageCode ?? []);
  } catch {
    return [];
  }
};
