/** The number a typed text stands for; nothing when it is none. Some keypads offer only the comma. */
export const readNumber = (text: string): number | undefined => {
  const written = text.trim().replace(',', '.');
  if (written === '' || written === '.') return undefined;
  const number = Number(written);
  return Number.isFinite(number) ? number : undefined;
};

export const countDecimals = (text: string): number => /[.,](\d*)$/.exec(text)?.[1]?.length ?? 0;
