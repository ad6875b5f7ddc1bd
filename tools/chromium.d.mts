/**
 * Gives TypeScript callers the type of the lookup; `undefined` means no browser was found.
 */
export const findChromium: () => string | undefined;
