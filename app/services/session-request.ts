import { API_AUTH_PREFIX } from 'app/config/environments';
import { isApiError, statusOf } from './http-errors';
import { authorized, ensureSession, readClientState, userToken, without } from './http-session';
import { send, type RequestInitFields } from './http-transport';

const UNAUTHORIZED = 401;

const tokenIn = (headers: Record<string, string>): string =>
  (Object.entries(headers).find(([name]) => name.toLowerCase() === 'authorization')?.[1] ?? '').slice(API_AUTH_PREFIX.length).trim();

/**
 * Sends with the session's token. A service may refuse it long before it is old: then the session is renewed, once for all
 * who wait, and the request goes out once more.
 */
export const sendInSession = async (url: string, init: RequestInitFields, body: unknown, readToken = userToken): Promise<unknown> => {
  const headers = authorized(init.headers, readToken());
  const refusedToken = tokenIn(headers);
  const { masqueradeToken, token } = readClientState().user ?? {};
  const isOwn = refusedToken === masqueradeToken;
  try {
    return await send(url, { ...init, headers }, body);
  } catch (error) {
    if (!isApiError(error) || statusOf(error.response) !== UNAUTHORIZED || (!isOwn && refusedToken !== token)) throw error;
    await ensureSession(refusedToken);
    const renewed = (isOwn && readClientState().user?.masqueradeToken) || readToken();
    if (renewed === refusedToken) throw error;
    return send(url, { ...init, headers: authorized(without(headers, 'authorization'), renewed) }, body);
  }
};
