/**
 * Converts a count of seconds or minutes to milliseconds: `minutes(2)` gives 120000.
 */
export const seconds = (count = 1): number => count * 1000;
export const minutes = (count = 1): number => count * 60_000;
