/** Tells that a screen is drawn. On phones nothing waits for it: the application is installed as a whole. */
export const firstScreenShown = (): void => undefined;
