/**
 * An empty table: merit badges add no English texts from here.
 */
export const meritBadges = {};
