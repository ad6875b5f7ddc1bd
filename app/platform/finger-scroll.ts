/** Phones scroll a page by a finger on any of its lists as they are. */
export const letFingersScroll = (): void => undefined;
