/** The fields of the user slice that distinguish the signed-in user from the member they act as. */
interface User {
  id?: string | number | null;
  sessionId?: string | number | null;
  token?: string | null;
  masquerade?: unknown;
  masqueradeToken?: string | null;
}

/**
 * The id of the signed-in user, also while they act as another member. Their credentials and records are stored under this
 * id.
 */
export const getOwnId = ({ sessionId, id }: User): string => String(sessionId || id || '');

/** The token of the signed-in user, also while they act as another member. Empty without a session. */
export const getOwnToken = ({ masquerade, masqueradeToken, token }: User): string => (masquerade ? masqueradeToken : token) ?? '';
