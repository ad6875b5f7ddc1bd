/** For `sort`. Subtracting would give no number for two infinities, nor for texts. */
export const compare = <Value extends number | string>(one: Value, other: Value): number => (one < other ? -1 : Number(one > other));
