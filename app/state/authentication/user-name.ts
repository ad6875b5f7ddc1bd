/** What a user is called: his login name, or without one his own name. */
export const getUserName = (username?: string | null, firstName = '', lastName = ''): string => username || `${firstName} ${lastName}`;

interface Owner {
  id?: string | number | null;
  sessionId?: string | number | null;
}

/** The person who signed in, also while he acts as another member. His credentials and records go by this id. */
export const getOwnId = ({ sessionId, id }: Owner): string => String(sessionId || id || '');
