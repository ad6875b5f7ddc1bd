/** The scheme, host and port from which the browser loaded the application. */
export const pageOrigin: string | undefined = typeof location === 'undefined' ? undefined : location.origin;
