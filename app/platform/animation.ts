/** Phones run animations outside the JavaScript thread. */
export const usesNativeDriver: boolean = true;
