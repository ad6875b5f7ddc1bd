import { getLocales } from 'expo-localization';

/** The codes of the user's preferred languages, such as "en" and "es", the most preferred first. */
export const preferredLanguages = (): string[] => {
  try {
    return getLocales().flatMap(({ languageCode }) => languageCode ?? []);
  } catch {
    return [];
  }
};
