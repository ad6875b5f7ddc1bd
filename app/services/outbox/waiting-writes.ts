import { getDeviceUserId } from '../device-user';
import { readOwn, readQueue, type OfflineRequest } from './queue';
import { isSameRecord, recordOf, serviceOf, type WrittenRecord } from './written-record';

type Replay = (service: string) => Promise<unknown>;

let replay: Replay = () => Promise.resolve();

/** The state tree shows how a replay goes and stands above the services, so it hands its replay down once at start. */
export const setReplay = (work: Replay): void => {
  replay = work;
};

const servicesOf = (requests: readonly OfflineRequest[]): string[] => [...new Set(requests.map(serviceOf))];

const readWaiting = async (): Promise<OfflineRequest[]> => {
  const userId = getDeviceUserId();
  return userId === undefined ? [] : readQueue(userId);
};

/**
 * Those that are still to be sent to, or have refused what its owner doesn't know of. Each is treated by itself, so that a
 * silent one keeps nobody else waiting.
 */
export const readWaitingServices = async (): Promise<string[]> => servicesOf(await readOwn(getDeviceUserId()));

/** A write can't go out before the older ones of its record, which wait on this device. */
export class EarlierWritesError extends Error {
  constructor(readonly waiting: readonly OfflineRequest[]) {
    super('Earlier writes are still waiting');
  }
}

/** In ms; counts that are a little old do less harm than a page that doesn't load. */
const LONGEST_WAIT_FOR_COUNTS = 4_000;

/**
 * What was recorded offline goes first: a later write must not be undone by an older one, nor an answer from before it
 * take it off the screen. Rejects while older ones of the same record can't be sent.
 */
export const sendWaitingFirst = async (record: WrittenRecord, isRead = false): Promise<void> => {
  const isOlder = (request: OfflineRequest): boolean => isSameRecord(recordOf(request), record);
  // A rank counts the scout's badges and adventures, so a read lets these go first as well, as far as they get a quick answer.
  const isCounted = (request: OfflineRequest): boolean => isRead && recordOf(request).person === record.person && !request.isSilent;
  const waiting = (await readWaiting()).filter((request) => isOlder(request) || isCounted(request));
  if (waiting.length === 0) return;
  const sent = Promise.all(servicesOf(waiting).map(replay));
  if (!waiting.some(isOlder)) {
    await Promise.race([sent, new Promise((resolve) => setTimeout(resolve, LONGEST_WAIT_FOR_COUNTS))]);
    return;
  }
  await sent;
  const left = (await readWaiting()).filter(isOlder);
  if (left.length > 0) throw new EarlierWritesError(left);
};
