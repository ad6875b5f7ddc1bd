/**
 * An empty table: awards add no English texts from here.
 */
export const awards = {};
