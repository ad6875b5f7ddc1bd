/*
 * Decides who may create a unit's forum and sends the request for it. canCreateForum tries each
 * allowed position id against the signed-in user's positions, and one active match in the
 * organisation is enough. For the request, userAuthSelector takes the sign-in fields from the
 * state and the caller hands them to serviceForumCreation.
 */
import { sendForumRequest } from 'app/api/forums';
import { withErrorCode } from 'app/services/http-errors';
import type { ProfilePosition } from '../profiles/types';
import type { RootState } from '../types';
import type { UserState } from '../user/types';

export const POSITIONS_ENUM = {
  TROOP_ADMIN: { id: 154, name: 'Troop Admin' },
  PATROL_ADMIN: { id: 152, name: 'Patrol Admin' },
  SHIP_ADMIN: { id: 213, name: 'Ship Admin' },
  SPL: { id: 3, name: 'Senior Patrol Leader' },
} as const;

/**
 * SHIP_ADMIN isn't in this list, so position 213 gives no right to create a forum.
 */
export const ALLOWED_POSITIONS_TO_CREATE_FORUM = [
  POSITIONS_ENUM.PATROL_ADMIN.id,
  POSITIONS_ENUM.TROOP_ADMIN.id,
  POSITIONS_ENUM.SPL.id,
] as const;

type Id = string | number | null | undefined;

/** Uses the platform's date parser: an expiry day without a time means midnight UTC, in every time zone. */
const isExpired = (date?: string | null): boolean => Boolean(date) && new Date(date as string).getTime() < Date.now();

/**
 * Ids are compared as text, so 154 matches '154'. A missing or zero id on either side never
 * matches, even if both are missing. A position without an expiry date stays active.
 */
export const isActivePosition = (positionId: Id, organizationId: Id, position?: ProfilePosition | null): boolean =>
  Boolean(positionId && organizationId && position?.id && position.organizationId) &&
  String(position?.id) === String(positionId) &&
  String(position?.organizationId) === String(organizationId) &&
  !isExpired(position?.expirationDate);

export const hasActivePosition = (positionId: Id, organizationId: Id, positions: readonly ProfilePosition[] = []): boolean =>
  positions.some((position) => isActivePosition(positionId, organizationId, position));

/** Checks the positions of the signed-in user, not those of the viewed scout. */
export const canCreateForum = ({ profiles, user }: RootState, organizationId: Id): boolean => {
  // A profile that isn't loaded gives undefined here. The default in hasActivePosition turns that
  // into an empty list, so the answer is false.
  const positions = profiles[user.id ?? '']?.positions;
  return ALLOWED_POSITIONS_TO_CREATE_FORUM.some((id) => hasActivePosition(id, organizationId, positions));
};

type ForumAuthentication = Pick<UserState, 'sessionToken' | 'token' | 'userProfile'>;

/**
 * Returns a new object on every call, so comparing results by reference always reports a change.
 */
export const userAuthSelector = ({ user: { sessionToken, token, userProfile } }: RootState): ForumAuthentication => ({
  sessionToken,
  token,
  userProfile,
});

export const serviceForumCreation = async (unitGuid: string, { sessionToken, token, userProfile }: ForumAuthentication): Promise<void> => {
  await withErrorCode('unableToCreateDiscourseForum', () => sendForumRequest({ token, unitGuid, sessionToken, userProfile }));
};
