/** Uses `navigator.languages`, because reading the language through number formats noticeably slows down the start. */
export const preferredLanguages = (): string[] => navigator.languages.flatMap((tag) => tag.split('-')[0]?.toLowerCase() || []);
