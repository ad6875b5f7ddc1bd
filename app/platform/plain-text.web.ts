/** Browsers zoom the whole page instead. */
export const keepTextSize = (): void => undefined;
