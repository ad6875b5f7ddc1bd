/**
 * Whether something is valid for longer than it could have been made. Then the device's clock was ahead at that moment, and has
 * been set back since.
 */
export const isTooFarAhead = (validUntil: number, longest: number): boolean => validUntil > Date.now() + longest;
