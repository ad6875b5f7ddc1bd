// Phones run animations on their own driver; see the browser's file beside this one.
export {};
