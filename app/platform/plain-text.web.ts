/** Browsers scale the page as a whole. */
export const keepTextSize = (): void => undefined;
