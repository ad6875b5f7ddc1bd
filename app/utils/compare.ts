/** For `sort`. A subtraction would return NaN for strings, and for two infinite numbers. */
export const compare = <Value extends number | string>(one: Value, other: Value): number => (one < other ? -1 : Number(one > other));
