/** The browser knows them; asking by way of number formats costs a noticeable part of the start. */
export const preferredLanguages = (): string[] => navigator.languages.flatMap((tag) => tag.split('-')[0]?.toLowerCase() || []);
