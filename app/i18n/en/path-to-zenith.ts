/**
 * An empty table: the path to zenith adds no English texts from here.
 */
export const pathToZenith = {};
