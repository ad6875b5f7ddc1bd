/** A phone's application is installed as a whole: nothing to keep. */
export const keepInstalled = (): void => undefined;
