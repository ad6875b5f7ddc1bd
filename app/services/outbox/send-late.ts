import { API_TIMEOUT } from 'app/config/environments';
import { getDeviceUserId } from '../device-user';
import {
  isGone,
  isUnanswered,
  isUnauthorized,
  SessionError,
  statusOf,
  timeoutError,
  type ApiError,
  type FailedResponse,
} from '../http-errors';
import { deviceToken, ensureSession } from '../http-session';
import { sendInSession } from '../session-request';
import { withTimeout, type RequestInitFields } from '../http-transport';
import { getLateWriteChecks, type Ask, type MadeRecord } from './late-write-checks';
import { claimQueued, isOwner, readQueue, releaseQueued, settleQueued, type OfflineRequest } from './queue';
import { sendInOrder } from './replay-order';
import { patienceOf, patientUntil } from './retry-after';
import { serviceOf } from './written-record';

/** How a late write fails: whoever made it wants to know which one it was. */
export interface LateFailure extends ApiError {
  queued: OfflineRequest;
}

/** Nobody answered it. */
export interface LateSilence extends ApiError {
  /** Until then, in ms since the epoch, its service wants to be left alone. */
  notBefore?: number;
}

/** The token is the one of the person at the device, who may have changed while something else was waited for. */
const sendFor = async (owner: OfflineRequest, url: string, init: RequestInitFields): Promise<unknown> => {
  if (!isOwner(owner, getDeviceUserId())) throw new SessionError();
  const answer = await sendInSession(url, { ...init, timeout: API_TIMEOUT }, {}, deviceToken);
  if (init.__parseJSON !== false) return answer;
  // It comes as it is, whatever it says.
  const { method } = init;
  const failure: ApiError = { request: { method, url, headers: {} }, requestBody: {}, response: answer as FailedResponse };
  if (isUnanswered(failure)) throw failure;
  return answer;
};

const isReachable = (url: string): Promise<boolean> => {
  const origin = url.split('/').slice(0, 3).join('/');
  const answer = fetch(origin, { method: 'HEAD', mode: 'no-cors', credentials: 'omit' });
  return withTimeout(answer, API_TIMEOUT / 6).then(
    () => true,
    () => false,
  );
};

/** These tell of the session or the service, not of the write. */
const FOR_ALL = [401, 429];

const isForAll = async ({ request, response }: ApiError): Promise<boolean> => {
  if (FOR_ALL.includes(statusOf(response))) return true;
  return response.code === timeoutError.code && !(await isReachable(request.url));
};

/** Only who is refused the question writes without an answer to it: a service in trouble may have the record all the same. */
const findMade = async (queued: OfflineRequest): Promise<MadeRecord | undefined> => {
  const headers = { Accept: 'application/json; version=1' };
  const ask: Ask = async <Body>(url: string) => ((await sendFor(queued, url, { method: 'GET', headers })) as { body: Body }).body;
  try {
    return await getLateWriteChecks().findMade(queued, ask);
  } catch (error) {
    if (isUnanswered(error)) throw error;
    const { status = 0 } = (error as Partial<ApiError>).response ?? {};
    if (status >= 400 && status < 500) return undefined;
    throw { request: { method: 'GET', url: queued.input, headers }, requestBody: {}, response: {} } satisfies ApiError;
  }
};

type Write = Pick<OfflineRequest, 'input' | 'init'>;

/** What was tried before is looked for, and changed or deleted if its owner wants it so by now. */
const remainingOf = (queued: OfflineRequest, made?: MadeRecord): Write | undefined => {
  const { init, isTakenBack } = queued;
  if (!made) return isTakenBack ? undefined : queued;
  if (!made.address || (!isTakenBack && made.body === init.body)) return undefined;
  const { body, ...fields } = init;
  if (isTakenBack) return { input: made.address, init: { ...fields, method: 'DELETE' } as Write['init'] };
  const changed = { ...(JSON.parse(body) as object), id: made.id };
  return { input: made.address, init: { ...fields, method: 'PUT', body: JSON.stringify(changed) } };
};

/** What a new record is called that the answer holds. */
const madeIn = ({ init }: OfflineRequest, answer: unknown): unknown =>
  init.method === 'POST' ? (answer as { id?: unknown } | null)?.id : undefined;

/** Sends what is left of a claimed write; gives the record that it made, or the service's refusal. */
const deliver = async (queued: OfflineRequest): Promise<{ made?: unknown; refused?: ApiError }> => {
  const known = await findMade(queued);
  const write = remainingOf(queued, known);
  if (!write) return { made: known?.id };
  const { isHeld, isRefused } = getLateWriteChecks();
  try {
    const { body } = (await sendFor(queued, write.input, write.init)) as { body: unknown };
    if (!isRefused(queued, body)) return { made: known?.id ?? madeIn(queued, body) };
    const request = { method: write.init.method, url: write.input, headers: {} };
    return { refused: { request, requestBody: {}, response: { status: 200, body } } };
  } catch (failure) {
    const error = failure as ApiError;
    if (isUnanswered(error)) throw error;
    // What the service already holds, or has no more, is success.
    return isHeld(queued, error.response) || (write.init.method === 'DELETE' && isGone(error.response)) ? {} : { refused: error };
  }
};

/**
 * Sends one queued write. Only an answer takes it out of the queue: whoever is cut off in between rather sends twice than
 * never.
 */
const sendLate = async (listed: OfflineRequest): Promise<void> => {
  await ensureSession();
  if (!isOwner(listed, getDeviceUserId())) throw new SessionError();
  const queued = await claimQueued(listed);
  if (!queued) return;
  let outcome: Awaited<ReturnType<typeof deliver>>;
  try {
    outcome = await deliver(queued);
  } catch (error) {
    if (error instanceof SessionError) throw error;
    const silence = error as ApiError;
    const isEnd = await isForAll(silence);
    const notBefore = patienceOf(silence.response);
    // A service may refuse this one whoever sends it, so the others go first at the next try.
    const isSilent = !isEnd || isUnauthorized(silence.response);
    await releaseQueued(queued, { isSilent, notBefore }).catch(() => undefined);
    throw { ...silence, isForAll: isEnd, notBefore } satisfies LateSilence;
  }
  const { made, refused } = outcome;
  const { status, body } = refused?.response ?? {};
  const isSettled = await settleQueued(queued, { made, refusal: refused && { status, body } }).catch(() => true);
  if (!isSettled) return sendLate(listed);
  if (refused) throw { ...refused, queued } satisfies LateFailure;
};

export interface LateWrites {
  /** Asking for the next element sends the next write. */
  fetchRequest: Generator<Promise<unknown>, void, void>;
  total: number;
  /** Until then, in ms since the epoch, the service wants to be left alone, and nothing is sent. */
  notBefore: number;
}

/** The writes of the person at the device, or those for one service. */
export const fetchOffline = async (service?: string): Promise<LateWrites> => {
  const queue = (await readQueue(getDeviceUserId())).filter((queued) => !service || serviceOf(queued) === service);
  const notBefore = Math.max(0, ...queue.map((queued) => patientUntil(queued.notBefore)));
  return { fetchRequest: sendInOrder(notBefore > Date.now() ? [] : queue, sendLate), total: queue.length, notBefore };
};
