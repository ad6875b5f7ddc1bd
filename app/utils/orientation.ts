/** Platforms have several names for the upright orientation. */
export const isPortrait = (orientation = 'PORTRAIT'): boolean => orientation.startsWith('PORTRAIT');
