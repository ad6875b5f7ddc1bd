/*
 * Opens sessions by password, by a provider's token or as another member, and also fetches a code
 * for web pages and deletes accounts. The two sign-ins tell httpClient to work without the current
 * session, since they are what creates one. Opening another member's session goes through one
 * shared function that reduces the answer to the fields a session needs. Failures of the session
 * code and of the masquerade calls are rethrown as objects with a message, so callers can't expect
 * an Error instance there.
 */
import { API_AUTH_PREFIX, APPLICATION_ID, SIGN_IN_ORIGIN_HOST, serviceAddresses } from 'app/config/environments';
import { generateAPIError, httpClient, type ActionError, type ParsedAnswer } from 'app/services/http-client';
import { withApiErrorCode } from 'app/services/http-errors';
import { core, segment } from './request';

/** Answer of every sign-in and of every session opened as another member. */
export interface SessionRecord {
  account?: { userId?: string | number | null };
  membership?: { memberId?: string | number | null };
  personGuid?: string | number | null;
  hasMasqueradeRole?: boolean;
  userProfile?: unknown;
  grantType?: string;
  token: string;
  sessionToken?: string;
  profile?: { firstName?: string; lastName?: string; gender?: string };
}

/**
 * Stands for the last argument of httpClient's calls. Its position differs: fourth for get, but
 * fifth for post, after the offline flag.
 */
const NO_SESSION = false;

const usersUrl = (): string => `${core()}/users`;

const memberHeaders = { accept: 'application/json;version=1', Origin: SIGN_IN_ORIGIN_HOST };

export const signInWithPassword = async (username: string, password: string): Promise<SessionRecord> => {
  const headers = {
    Accept: 'application/json; version = 2',
    'Content-Type': 'application/json',
    Origin: SIGN_IN_ORIGIN_HOST,
  };
  const url = `${usersUrl()}/${segment(username)}/authenticate`;
  // The first false keeps the request out of the offline queue, so a password is not stored there
  // to be sent later.
  const answer = await httpClient.post<SessionRecord>(url, { password }, { headers }, false, NO_SESSION);
  // The cast is needed because post can also resolve with a marker for a queued request. With the
  // queue switched off, only a parsed answer is left.
  return (answer as ParsedAnswer<SessionRecord>).body;
};

export const signInWithProviderToken = async (authenticationToken: string): Promise<SessionRecord> => {
  const headers = {
    // The portal expects two spaces here, and only here.
    Authorization: `${API_AUTH_PREFIX} ${authenticationToken}`,
    Accept: 'application/json; version = 1',
  };
  const url = `${usersUrl()}/self_${APPLICATION_ID}/sessions/current`;
  return (await httpClient.get<SessionRecord>(url, {}, { headers }, NO_SESSION)).body;
};

/** Returns a code with which a web page can take over the member's session. */
export const getSessionValidationCode = async (sessionToken: string): Promise<string> => {
  const message = 'unableToGetSessionValidationCode';
  const query = {
    Method: 'ExecuteScriptSet',
    ScriptSetCode: 'MEMBERAPI',
    ScriptCode: 'GetSessionValidationCode',
    SessionToken: sessionToken,
  };
  // Declared outside the try block so that the check of the answer can run after it and its error
  // isn't wrapped as an apiError.
  let body: { ResponseCode?: unknown; ValidationCode?: string } | null;
  try {
    ({ body } = await httpClient.get<typeof body>(serviceAddresses().coreScript, query));
  } catch (apiError) {
    throw { message, apiError };
  }
  // A successful HTTP status is not enough: the code must be the string '1' and a validation code
  // must be present. This error has no apiError, unlike the one for a failed request.
  if (body?.ResponseCode !== '1' || !body.ValidationCode) throw { message };
  return body.ValidationCode;
};

/**
 * Both ways into another member's session share this function and differ only in the URL. The
 * token passed in goes into the Authorization header, and sessionRefreshDate is the device's clock
 * in ms after the answer arrived.
 */
const openMasquerade = async (url: string, masqueradeToken: string) => {
  const headers = { ...memberHeaders, Authorization: `${API_AUTH_PREFIX}${masqueradeToken}` };
  try {
    const { body } = await httpClient.get<SessionRecord>(url, {}, { headers });
    return {
      id: String(body.account?.userId),
      personGuid: body.personGuid ? String(body.personGuid) : null,
      memberId: body.membership?.memberId ?? undefined,
      profile: body.profile,
      token: body.token,
      sessionRefreshDate: Date.now(),
    };
  } catch (error) {
    const errorCode = 'getMasqueradeFailed';
    const failure: Omit<ActionError, 'message'> & { message: unknown } = generateAPIError(error, errorCode);
    // If the message is just the fallback code, it is wrapped as { errorCode:
    // 'getMasqueradeFailed' }; any other message is passed on unchanged. Callers therefore have to
    // handle a message that is an object.
    throw failure.message === errorCode ? { ...failure, message: { errorCode } } : failure;
  }
};

/**
 * Takes a user id and ends in mk-masquerade; the function below takes a member id and ends in
 * masquerade. The ids are not interchangeable.
 */
export const getMasqueradeUserId = (userId: string, masqueradeToken: string) =>
  openMasquerade(`${usersUrl()}/${segment(userId)}/sessions/mk-masquerade`, masqueradeToken);

export const getMasqueradeMemberId = (memberId: string, masqueradeToken: string) =>
  openMasquerade(`${usersUrl()}/${segment(memberId)}/sessions/masquerade`, masqueradeToken);

export const deleteAccount = (username: string): Promise<void> =>
  withApiErrorCode('deleteAccountFailed', async () => {
    await httpClient.remove(`${usersUrl()}/${segment(username)}`, { headers: memberHeaders });
  });
