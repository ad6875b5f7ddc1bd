/** What a user is called: the login name, or without one the user's own name. */
export const getUserName = (username?: string | null, firstName = '', lastName = ''): string => username || `${firstName} ${lastName}`;
