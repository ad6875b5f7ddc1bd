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

/** The failure of a late write. It includes the write, so that its owner can be told which one failed. */
export interface LateFailure extends ApiError {
  queued: OfflineRequest;
}

/** A late write got no answer. */
export interface LateSilence extends ApiError {
  /** The service has asked for no requests before this time, in ms since the epoch. */
  notBefore?: number;
}

/** Uses the token of the person at the device. They may have changed while the caller waited, so the owner is checked again. */
const sendFor = async (owner: OfflineRequest, url: string, init: RequestInitFields): Promise<unknown> => {
  if (!isOwner(owner, getDeviceUserId())) throw new SessionError();
  const answer = await sendInSession(url, { ...init, timeout: API_TIMEOUT }, {}, deviceToken);
  if (init.__parseJSON !== false) return answer;
  // An unparsed answer is returned whatever its status, so the status is checked here.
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

/** These statuses are about the session or the service, not about the write. */
const FOR_ALL = [401, 429];

const isForAll = async ({ request, response }: ApiError): Promise<boolean> => {
  if (FOR_ALL.includes(statusOf(response))) return true;
  return response.code === timeoutError.code && !(await isReachable(request.url));
};

/**
 * Looks for the record of an earlier attempt. If the service refuses to answer (4xx), the write is sent all the same. After
 * any other failure it isn't, because a service in trouble may already have the record.
 */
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

/**
 * Returns what is still to be sent. If an earlier attempt has created the record, only the owner's later change or deletion
 * is left.
 */
const remainingOf = (queued: OfflineRequest, made?: MadeRecord): Write | undefined => {
  const { init, isTakenBack } = queued;
  if (!made) return isTakenBack ? undefined : queued;
  if (!made.address || (!isTakenBack && made.body === init.body)) return undefined;
  const { body, ...fields } = init;
  if (isTakenBack) return { input: made.address, init: { ...fields, method: 'DELETE' } as Write['init'] };
  const changed = { ...(JSON.parse(body) as object), id: made.id };
  return { input: made.address, init: { ...fields, method: 'PUT', body: JSON.stringify(changed) } };
};

/** The id of the new record, if the answer contains one. */
const madeIn = ({ init }: OfflineRequest, answer: unknown): unknown =>
  init.method === 'POST' ? (answer as { id?: unknown } | null)?.id : undefined;

/** Sends what is left of a claimed write. Returns the id of the record that it created, or the service's refusal. */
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
    // Creating what the service already has counts as success, and so does deleting what it no longer has.
    return isHeld(queued, error.response) || (write.init.method === 'DELETE' && isGone(error.response)) ? {} : { refused: error };
  }
};

/**
 * Sends one queued write. Only an answer removes it from the queue: after an interruption, sending it twice is better than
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
    // The service may answer this write with 401 whatever the session. So the other writes go first next time.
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
  /** Nothing is sent before this time, in ms since the epoch, because the service has asked for it. */
  notBefore: number;
}

/** The late writes of the person at the device, or only those for one service. */
export const fetchOffline = async (service?: string): Promise<LateWrites> => {
  const queue = (await readQueue(getDeviceUserId())).filter((queued) => !service || serviceOf(queued) === service);
  const notBefore = Math.max(0, ...queue.map((queued) => patientUntil(queued.notBefore)));
  return { fetchRequest: sendInOrder(notBefore > Date.now() ? [] : queue, sendLate), total: queue.length, notBefore };
};
