const placesOf = (value: number): number => {
  const [mantissa = '', exponent = '0'] = String(value).toLowerCase().split('e');
  return Math.max(0, (mantissa.split('.')[1]?.length ?? 0) - Number(exponent));
};

/** The sum as people write it: 0.1 and 0.2 make 0.3. */
export const addDecimals = (first: number, second: number): number =>
  Number((first + second).toFixed(Math.min(100, Math.max(placesOf(first), placesOf(second)))));
