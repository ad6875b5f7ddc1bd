import { testDevice } from 'app/platform/test-hook';
import { mergeDeep } from 'app/utils/merge-deep';
import { getDeviceUserId } from './device-user';
import { timeoutError } from './http-errors';
import { ensureSession, readClientState, without, type ClientState } from './http-session';
import { send, type RequestInitFields } from './http-transport';
import { queueRequest, type OfflineRequest } from './outbox/queue';
import { fetchOffline } from './outbox/send-late';
import { sendWaitingFirst } from './outbox/waiting-writes';
import { recordOf } from './outbox/written-record';
import { sendInSession } from './session-request';

export type { OfflineRequest } from './outbox/queue';
export { ErrorTypes, generateAPIError, isApiError } from './http-errors';
export type { ActionError, ApiError, ErrorType, FailedResponse } from './http-errors';

export interface RequestOptions {
  headers?: Record<string, string>;
  timeout?: RequestInitFields['timeout'];
  __parseJSON?: RequestInitFields['__parseJSON'];
  mayBeEmpty?: RequestInitFields['mayBeEmpty'];
  /** Fields that the queue stores with a new record if it has to wait for the network. */
  queued?: Pick<OfflineRequest, 'sent' | 'known'>;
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

/** Offline mode refuses reads while there is no network. Without offline mode they are tried, and fail. */
const isOnline = ({ app, settings }: ClientState): boolean => app?.online !== false || !settings?.user?.isOfflineModeEnabled;

const toQuery = (query: Record<string, unknown> | string): string => {
  const pairs = typeof query === 'string' ? [] : Object.entries(query);
  if (pairs.length === 0) return typeof query === 'string' && query ? `?${query}` : '';
  return `?${pairs.map(([name, value]) => `${encodeURIComponent(name)}=${encodeURIComponent(String(value))}`).join('&')}`;
};

const request = async (url: string, own: RequestInitFields, options: RequestOptions, auth: boolean, body: unknown) => {
  const init = mergeDeep(own, options);
  if (!auth) return send(url, init, body);
  if (own.method !== 'GET') await sendWaitingFirst(recordOf({ input: url, init: own }));
  await ensureSession();
  return sendInSession(url, init, body);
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
  // The write belongs to the user who made it. Another user may sign in while the session check runs, so this is read first.
  const userId = getDeviceUserId();
  if (auth) await ensureSession();
  const init = mergeDeep(own, options);
  const headers = init.headers && without(init.headers, 'authorization');
  await queueRequest({ input: url, init: { ...init, ...(headers ? { headers } : {}) }, userId, ...queued });
  return { saveOffline: true } satisfies SavedOffline;
};

/** `Body` is only what the caller expects from the service. The caller's transform narrows it. */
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

  fetchOffline,

  timeoutError,
};

if (testDevice) testDevice.writeOffline = (url, body) => httpClient.post(url, body, {}, true);
