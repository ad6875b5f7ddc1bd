/** False on phones, because the application is installed with all its screens. */
export const isFirstVisit: boolean = false;

/** Called when a screen has been drawn. Nothing waits for it on phones. */
export const firstScreenShown = (): void => undefined;
