/**
 * In the browser, animations run on the JavaScript thread instead.
 */
export const usesNativeDriver: boolean = false;
