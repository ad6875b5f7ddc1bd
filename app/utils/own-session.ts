/** The fields of the user slice that tell the signed-in person from the member whom they act as. */
interface User {
  id?: string | number | null;
  sessionId?: string | number | null;
  token?: string | null;
  masquerade?: unknown;
  masqueradeToken?: string | null;
}

/** The id of the person who signed in, also while they act as another member. Their credentials and records go by it. */
export const getOwnId = ({ sessionId, id }: User): string => String(sessionId || id || '');

/** The token of the person who signed in, also while they act as another member. Empty without a session. */
export const getOwnToken = ({ masquerade, masqueradeToken, token }: User): string => (masquerade ? masqueradeToken : token) ?? '';
