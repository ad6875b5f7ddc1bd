import { getDeviceUserId } from '../device-user';
import { readOwn, readQueue, type OfflineRequest } from './queue';
import { isSameRecord, recordOf, serviceOf, type WrittenRecord } from './written-record';

type Replay = (service: string) => Promise<unknown>;

let replay: Replay = () => Promise.resolve();

/** The replay belongs to `app/state/`, which shows its progress. Services can't import it, so it is passed down once at start. */
export const setReplay = (work: Replay): void => {
  replay = work;
};

const servicesOf = (requests: readonly OfflineRequest[]): string[] => [...new Set(requests.map(serviceOf))];

const readWaiting = async (): Promise<OfflineRequest[]> => {
  const userId = getDeviceUserId();
  return userId === undefined ? [] : readQueue(userId);
};

/**
 * The services that have unsent writes, or refused writes that their owner hasn't read about. Each service is handled
 * separately, so that a silent one doesn't delay the others.
 */
export const readWaitingServices = async (): Promise<string[]> => servicesOf(await readOwn(getDeviceUserId()));

/** A write can't be sent while older writes of the same record are waiting on this device. */
export class EarlierWritesError extends Error {
  constructor(readonly waiting: readonly OfflineRequest[]) {
    super('Earlier writes are still waiting');
  }
}

/** In ms. Counts that are slightly out of date are better than a page that doesn't load. */
const LONGEST_WAIT_FOR_COUNTS = 4_000;

/**
 * Sends the waiting writes of a record before a request for it. Otherwise an older write could undo a later one, or an
 * outdated answer could remove the offline work from the screen. Rejects while older writes of the same record can't be
 * sent.
 */
export const sendWaitingFirst = async (record: WrittenRecord, isRead = false): Promise<void> => {
  const isOlder = (request: OfflineRequest): boolean => isSameRecord(recordOf(request), record);
  // A rank counts the scout's badges and adventures. So a read also sends their writes first, but waits only briefly for them.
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
