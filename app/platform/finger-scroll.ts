/** Needed only in the browser. On phones, users can scroll a page by dragging any list on it. */
export const letFingersScroll = (): void => undefined;
