/**
 * An empty table: fundraising adds no English texts from here.
 */
export const fundraising = {};
