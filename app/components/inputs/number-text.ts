/** The number a typed text stands for; nothing when it is none. Some keypads offer only the comma. */
export const readNumber = (text: string): number | undefined => {
  const written = text.trim().replace(',', '.');
  // `Number` alone would also take "1e9" and "0x10".
  return /^-?(\d+\.?\d*|\.\d+)$/.test(written) ? Number(written) : undefined;
};

/** What a field or picker reports: 0 while its text is empty or only begun, as with a lone point. */
export const toNumber = (text: string): number => readNumber(text) ?? 0;
