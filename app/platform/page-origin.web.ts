/** Scheme, host and port the browser loaded the application from. */
export const pageOrigin: string | undefined = typeof location === 'undefined' ? undefined : location.origin;
