import { API_AUTH_PREFIX, API_TIMEOUT } from 'app/config/environments';
import { getBoundStore, readState } from 'app/config/store-access';
import { isBrowser } from 'app/platform/platform-name';
import { testDevice } from 'app/platform/test-hook';
import { mergeDeep } from 'app/utils/merge-deep';
import { getDeviceUserId } from './device-user';
import { isUnanswered, SessionError, timeoutError, UnreachableError, type ApiError, type FailedResponse } from './http-errors';
import {
  claimQueued,
  hasArrived,
  isHeldAlready,
  isOwner,
  isRefusedBy,
  queueRequest,
  readQueue,
  releaseQueued,
  removeFromQueue,
  type OfflineRequest,
} from './outbox/queue';
import { reportFailure } from './report-request';
import { sendInOrder } from './outbox/replay-order';
import { checkSession } from './session-check';
import { sendWaitingFirst } from './outbox/waiting-writes';
import { recordOf, serviceOf } from './outbox/written-record';

export type { OfflineRequest } from './outbox/queue';
export { ErrorTypes, generateAPIError, isApiError } from './http-errors';
export type { ActionError, ApiError, ErrorType, FailedResponse } from './http-errors';

export interface RequestOptions {
  headers?: Record<string, string>;
  /** In ms; anything that is no number, and 0, means the common time-out. */
  timeout?: number | string;
  /** False hands over the platform's response unparsed, whatever its status. */
  __parseJSON?: boolean;
  /** What the queue has to know of a new record, should it wait for the network. */
  queued?: Pick<OfflineRequest, 'isTried' | 'known'>;
  [field: string]: unknown;
}

export interface ParsedAnswer<Body = unknown> {
  headers: Headers;
  body: Body;
  /** Set instead of the other fields when a write was queued. */
  saveOffline?: undefined;
}

export interface SavedOffline {
  saveOffline: true;
}

interface ClientState {
  app?: { online?: boolean; environment?: string };
  nativeNav?: { root?: string };
  settings?: { user?: { isOfflineModeEnabled?: boolean } };
  user?: {
    id?: string | number;
    token?: string | null;
    masquerade?: unknown;
    /** The person's own token. */
    masqueradeToken?: string | null;
    sessionRefreshDate?: unknown;
  };
}

type RequestInitFields = Record<string, unknown> & { method: string; headers?: Record<string, string> };

const readClientState = (): ClientState => readState<ClientState>() ?? {};

/** Offline mode refuses reads; without it a missing network shows as a failed request. */
const isOnline = ({ app, settings }: ClientState): boolean =>
  app?.online !== false || !settings?.user?.isOfflineModeEnabled;

const userToken = (): string => readClientState().user?.token ?? '';

const deviceToken = (): string => {
  const { masquerade, masqueradeToken } = readClientState().user ?? {};
  return masquerade ? (masqueradeToken ?? '') : userToken();
};

/** Tells, whenever it is asked, whether the user of this moment is still there. */
const watchUser = (): (() => boolean) => {
  const id = readClientState().user?.id;
  return () => !id || String(readClientState().user?.id) === String(id);
};

/** What was asked for a user who has left meanwhile reaches nobody: it is neither shown to the next one nor stored. */
const whileSignedIn = async <Answer>(work: (isThere: () => boolean) => Promise<Answer>): Promise<Answer> => {
  const isThere = watchUser();
  try {
    const answer = await work(isThere);
    if (isThere()) return answer;
  } catch (error) {
    if (isThere()) throw error;
  }
  return new Promise<never>(() => undefined);
};

const ensureSession = async (): Promise<void> => {
  const { nativeNav, user } = readClientState();
  // The renewal was refused and the password is being asked for: latecomers must not try the old one again.
  if (nativeNav?.root === 'login' && user?.id && user.token === null) throw new SessionError();
  const isThere = watchUser();
  try {
    await checkSession();
  } catch (error) {
    // Without a network nobody has to prove himself anew.
    if (!(error instanceof UnreachableError) && isThere() && readClientState().nativeNav?.root !== 'login') {
      const action = { type: 'SET_NAV_ROOT_SUB_ROUTE', root: 'login', subRoute: 'LoginBlocked' };
      getBoundStore()?.dispatch(action as never);
    }
    throw new SessionError();
  }
};

const hasHeader = (headers: Record<string, string>, name: string): boolean =>
  Object.keys(headers).some((key) => key.toLowerCase() === name);

const without = (headers: Record<string, string>, name: string): Record<string, string> =>
  Object.fromEntries(Object.entries(headers).filter(([key]) => key.toLowerCase() !== name));

/** The token is read at the last moment, since the session check may just have renewed it. */
const authorized = (headers: Record<string, string> = {}, token = userToken()): Record<string, string> =>
  hasHeader(headers, 'authorization') ? headers : { Authorization: `${API_AUTH_PREFIX}${token}`, ...headers };

const toQuery = (query: Record<string, unknown> | string): string => {
  const pairs = typeof query === 'string' ? [] : Object.entries(query);
  if (pairs.length === 0) return typeof query === 'string' && query ? `?${query}` : '';
  return `?${pairs.map(([name, value]) => `${encodeURIComponent(name)}=${encodeURIComponent(String(value))}`).join('&')}`;
};

/** Resolves with the answer as it is, or parsed when it is a success in JSON; anything else is thrown. */
const readAnswer = async (response: Response, parse: boolean): Promise<unknown> => {
  if (!parse) return response;
  let body: unknown;
  try {
    body = JSON.parse(await response.text());
  } catch (parseError) {
    throw { parseError, response } satisfies FailedResponse;
  }
  const { headers, status, statusText, url } = response;
  if (status >= 200 && status <= 299) return { headers, body };
  const { message } = response as { message?: string };
  throw { statusText, headers, message, status, url, body } satisfies FailedResponse;
};

/** The timer covers the whole answer: one that stops in the middle must not leave the screen waiting. */
const withTimeout = <Result>(work: Promise<Result>, threshold: number): Promise<Result> => {
  const timeoutStart = new Date();
  let timer: ReturnType<typeof setTimeout> | undefined;
  const expiry = new Promise<never>((_, reject) => {
    timer = setTimeout(() => {
      const timeoutEnd = new Date();
      const timeElapsed = timeoutEnd.getTime() - timeoutStart.getTime();
      reject({ ...timeoutError, __timeoutInfo: { threshold, timeElapsed, timeoutStart, timeoutEnd } });
    }, threshold);
  });
  return Promise.race([work, expiry]).finally(() => clearTimeout(timer));
};

const send = async (
  url: string,
  { __parseJSON, timeout, ...init }: RequestInitFields & Pick<RequestOptions, '__parseJSON' | 'timeout'>,
  requestBody: unknown,
): Promise<unknown> => {
  // Browsers name the origin themselves and refuse a page that tries.
  const headers = isBrowser ? without(init.headers ?? {}, 'origin') : (init.headers ?? {});
  const request = async (): Promise<unknown> =>
    readAnswer(await fetch(url, { ...init, headers, credentials: 'omit' }), __parseJSON !== false);
  try {
    return await withTimeout(request(), Number(timeout) || API_TIMEOUT);
  } catch (response) {
    const error: ApiError = {
      request: { method: init.method, url, headers: without(headers, 'authorization') },
      requestBody,
      response: response as FailedResponse,
    };
    const { app, user } = readClientState();
    reportFailure(error, { environment: app?.environment, sessionRefreshDate: user?.sessionRefreshDate });
    throw error;
  }
};

const request = async (url: string, own: RequestInitFields, options: RequestOptions, auth: boolean, body: unknown) => {
  const init = mergeDeep(own, options);
  if (!auth) return send(url, init, body);
  return whileSignedIn(async (isThere) => {
    if (own.method !== 'GET') await sendWaitingFirst(recordOf({ input: url, init: own }));
    await ensureSession();
    // The token at hand is another user's by now.
    if (!isThere()) throw new SessionError();
    return send(url, { ...init, headers: authorized(init.headers) }, body);
  });
};

const write = async (
  method: 'POST' | 'PUT',
  url: string,
  body: unknown,
  { queued, ...options }: RequestOptions,
  offline: boolean,
  auth: boolean,
): Promise<unknown> => {
  const own = { method, body: JSON.stringify(body) };
  if (!offline) return request(url, own, options, auth, body);
  // Whose write it is counts from the moment it was made, not from the end of the session check.
  const userId = getDeviceUserId();
  if (auth) await ensureSession();
  const init = mergeDeep(own, options);
  const headers = init.headers && without(init.headers, 'authorization');
  await queueRequest({ input: url, init: { ...init, ...(headers ? { headers } : {}) }, userId, ...queued });
  return { saveOffline: true } satisfies SavedOffline;
};

/** A write that a service never answers, though it can be reached, must not hold up the others for good. */
const MOST_STALLS = 5;
const stalls = new Map<number, number>();

const isReachable = (url: string): Promise<boolean> => {
  const origin = url.split('/').slice(0, 3).join('/');
  const answer = fetch(origin, { method: 'HEAD', mode: 'no-cors', credentials: 'omit' });
  return withTimeout(answer, API_TIMEOUT / 6).then(
    () => true,
    () => false,
  );
};

/** Why nobody answered, for the time being or for good. */
const judgeSilence = async ({ id }: OfflineRequest, error: ApiError): Promise<ApiError> => {
  if (error.response.code !== timeoutError.code) return error;
  if (!(await isReachable(error.request.url))) return { ...error, isUnreachable: true };
  stalls.set(id, (stalls.get(id) ?? 0) + 1);
  return (stalls.get(id) ?? 0) < MOST_STALLS ? error : { ...error, response: { ...error.response, code: 'stalled' } };
};

/** How a late write fails: whoever made it wants to know which one it was. */
export interface LateFailure extends ApiError {
  queued: OfflineRequest;
}

/**
 * Sends one queued write. Only an answer takes it out of the queue: whoever is cut off in between rather sends twice than
 * never.
 */
const replay = async (listed: OfflineRequest): Promise<unknown> => {
  await ensureSession();
  if (!isOwner(listed, getDeviceUserId())) throw new SessionError();
  const queued = await claimQueued(listed);
  if (!queued) return undefined;
  if (await hasArrived(queued)) return removeFromQueue(queued);
  const init = { ...queued.init, headers: authorized(queued.init.headers, deviceToken()), timeout: API_TIMEOUT };
  let answer: unknown;
  try {
    answer = await send(queued.input, init, {});
  } catch (failure) {
    const error = await judgeSilence(queued, failure as ApiError);
    if (isUnanswered(error)) {
      releaseQueued(queued, error.isUnreachable === true);
      throw error;
    }
    await removeFromQueue(queued).catch(() => undefined);
    if (isHeldAlready(queued, error.response)) return undefined;
    throw { ...error, queued } satisfies LateFailure;
  }
  await removeFromQueue(queued).catch(() => undefined);
  const { body } = answer as ParsedAnswer;
  if (!isRefusedBy(queued, body)) return answer;
  const request = { method: queued.init.method, url: queued.input, headers: {} };
  throw { request, requestBody: {}, response: { status: 200, body }, queued } satisfies LateFailure;
};

/** Bodies are what the caller expects of the service; it narrows them in its transform. */
export const httpClient = {
  get: async <Body = unknown>(
    url = '',
    query: Record<string, unknown> | string = {},
    options: RequestOptions = {},
    auth = true,
  ): Promise<ParsedAnswer<Body>> => {
    if (!isOnline(readClientState())) throw { message: 'app is offline' };
    return (await request(url + toQuery(query), { method: 'GET' }, options, auth, {})) as ParsedAnswer<Body>;
  },

  post: async <Body = unknown>(url = '', body: unknown = {}, options: RequestOptions = {}, offline = false, auth = true) =>
    (await write('POST', url, body, options, offline, auth)) as ParsedAnswer<Body> | SavedOffline,

  put: async <Body = unknown>(url = '', body: unknown = {}, options: RequestOptions = {}, offline = false, auth = true) =>
    (await write('PUT', url, body, options, offline, auth)) as ParsedAnswer<Body> | SavedOffline,

  remove: async <Body = unknown>(url: string, options: RequestOptions = {}, auth = true): Promise<ParsedAnswer<Body>> =>
    (await request(url, { method: 'DELETE' }, options, auth, {})) as ParsedAnswer<Body>,

  /** The signed-in user's queued writes, or those for one service. Asking for the next element sends the next one. */
  fetchOffline: async (service?: string): Promise<{ fetchRequest: Generator<Promise<unknown>, void, void>; total: number }> => {
    const queue = (await readQueue(getDeviceUserId())).filter((queued) => !service || serviceOf(queued) === service);
    return { fetchRequest: sendInOrder(queue, replay), total: queue.length };
  },

  timeoutError,
};

if (testDevice) testDevice.writeOffline = (url, body) => httpClient.post(url, body, {}, true);
