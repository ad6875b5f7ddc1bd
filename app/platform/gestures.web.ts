/** The browser needs no gesture library. */
export {};
