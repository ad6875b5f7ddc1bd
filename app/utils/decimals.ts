/** Counts the decimal places of a number or a typed text, which may have a decimal comma: 2 for "1,25", 7 for 1e-7. */
export const countDecimals = (value: number | string): number => {
  const [mantissa = '', exponent = '0'] = String(value).toLowerCase().split('e');
  const written = /[.,](\d*)$/.exec(mantissa)?.[1]?.length ?? 0;
  return Math.max(0, written - Number(exponent));
};

/** Adds without rounding errors: 0.1 and 0.2 make 0.3. */
export const addDecimals = (first: number, second: number): number =>
  Number((first + second).toFixed(Math.min(100, Math.max(countDecimals(first), countDecimals(second)))));
