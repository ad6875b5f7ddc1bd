/** Parses a typed number, or returns `undefined`. Accepts a comma too, because some keypads have no point. */
export const readNumber = (text: string): number | undefined => {
  const written = text.trim().replace(',', '.');
  // `Number` alone would also take "1e9" and "0x10".
  return /^-?(\d+\.?\d*|\.\d+)$/.test(written) ? Number(written) : undefined;
};

/** The number that a field reports. It is 0 while the text is empty or incomplete, such as a single point. */
export const toNumber = (text: string): number => readNumber(text) ?? 0;
