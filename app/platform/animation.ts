/** Phones run animations beside the application thread. */
export const usesNativeDriver: boolean = true;
