/** The name that is shown for a user: the login name, or else their own name. */
export const getUserName = (username?: string | null, firstName = '', lastName = ''): string => username || `${firstName} ${lastName}`;
