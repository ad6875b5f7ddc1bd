/** Platforms have several names for an upright device. */
export const isPortrait = (orientation = 'PORTRAIT'): boolean => orientation.startsWith('PORTRAIT');
