import { API_AUTH_PREFIX } from 'app/config/environments';
import { isApiError, isUnauthorized, type FailedResponse } from './http-errors';
import { authorized, deviceToken, ensureSession, readClientState, userToken, without } from './http-session';
import { send, type RequestInitFields } from './http-transport';

const tokenIn = (headers: Record<string, string>): string =>
  (Object.entries(headers).find(([name]) => name.toLowerCase() === 'authorization')?.[1] ?? '').slice(API_AUTH_PREFIX.length).trim();

/** Also checks unparsed answers, because they don't throw when the service refuses the token. */
const isRefusal = (outcome: PromiseSettledResult<unknown>): boolean => {
  const answer = outcome.status === 'fulfilled' ? outcome.value : isApiError(outcome.reason) && outcome.reason.response;
  return Boolean(answer) && isUnauthorized(answer as FailedResponse);
};

/**
 * Sends with the session's token. A service may refuse the token long before it expires. Then the session is renewed, once
 * for all waiting requests, and the request is sent again.
 */
export const sendInSession = async (url: string, init: RequestInitFields, body: unknown, readToken = userToken): Promise<unknown> => {
  const headers = authorized(init.headers, readToken());
  const refusedToken = tokenIn(headers);
  const { token } = readClientState().user ?? {};
  const isOwn = refusedToken !== '' && refusedToken === deviceToken();
  const sent = send(url, { ...init, headers }, body);
  const [outcome] = await Promise.allSettled([sent]);
  if (!isRefusal(outcome) || (!isOwn && refusedToken !== token)) return sent;
  await ensureSession(refusedToken);
  const renewed = (isOwn && deviceToken()) || readToken();
  if (renewed === refusedToken) return sent;
  return send(url, { ...init, headers: authorized(without(headers, 'authorization'), renewed) }, body);
};
