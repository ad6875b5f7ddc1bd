import { createHash } from 'node:crypto';

import type { Member } from '../seed/members';
import type { ServiceState } from './service-state';

/**
 * "t" and "s" are a member's own bearer and session tokens. "tm" and "sm" are the tokens of a user who acts as the member.
 */
type TokenKind = 't' | 's' | 'tm' | 'sm';

/**
 * Part of every token. It is a hash rather than random, so that a page stays signed in when the server restarts with its
 * seed data. The services hold no real data, so this only has to detect made-up tokens.
 */
const checkOf = (member: Member, kind: TokenKind, stamp: number): string =>
  createHash('sha256').update([member.login, member.password, kind, stamp].join('\n')).digest('hex').slice(0, 16);

const makeToken = (member: Member, kind: TokenKind, stamp: number): string =>
  [kind, member.userId, stamp, checkOf(member, kind, stamp)].join('-');

const memberOf = (state: ServiceState, token: string, kinds: readonly TokenKind[]): Member | undefined => {
  const [kind, userId, stampText, check] = token.split('-');
  const member = state.members[userId ?? ''];
  const stamp = Number(stampText);
  const known = kinds.find((candidate) => candidate === kind);
  if (!member || member.isDeleted || !known || check !== checkOf(member, known, stamp)) return undefined;
  const [oldestValid = 0] = known.endsWith('m') ? [] : (state.sessions[member.userId] ?? []);
  return stamp >= oldestValid ? member : undefined;
};

/** The member whose token is in the Authorization header. */
export const memberOfToken = (state: ServiceState, header: string | undefined): Member | undefined =>
  memberOf(state, /^Bearer +(.+)$/i.exec(header ?? '')?.[1] ?? '', ['t', 'tm']);

export const memberOfSessionToken = (state: ServiceState, token: string): Member | undefined => memberOf(state, token, ['s', 'sm']);

export const validationCodeOf = (sessionToken: string): string =>
  `vc-${createHash('sha256').update(sessionToken).digest('hex').slice(0, 12)}`;

export type GrantType = 'password-portal' | 'credentials-google-header' | 'credentials-apple-header';

/** Starts a session. If the member has too many, the oldest ends; acting as a member ends none. */
export const openSession = (state: ServiceState, member: Member, grantType: GrantType, isMasquerade = false) => {
  const earlier = state.sessions[member.userId] ?? [];
  const stamp = Math.max(Date.now(), (earlier.at(-1) ?? 0) + 1);
  if (!isMasquerade) state.sessions[member.userId] = [...earlier, stamp].slice(-state.sessionsPerMember);
  return {
    account: member.lacksUserId ? {} : { userId: member.userId },
    membership: { memberId: member.memberId },
    personGuid: member.personGuid,
    hasMasqueradeRole: member.hasMasqueradeRole,
    userProfile: {},
    grantType,
    token: makeToken(member, isMasquerade ? 'tm' : 't', stamp),
    sessionToken: makeToken(member, isMasquerade ? 'sm' : 's', stamp),
    profile: { firstName: member.firstName, lastName: member.lastName, gender: member.gender },
  };
};
