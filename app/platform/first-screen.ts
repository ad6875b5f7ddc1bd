/** Phones have all screens from the start. */
export const isFirstVisit: boolean = false;

/** Tells that a screen is drawn. On phones nothing waits for it: the application is installed as a whole. */
export const firstScreenShown = (): void => undefined;
