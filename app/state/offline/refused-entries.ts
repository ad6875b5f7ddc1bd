import type { OfflineRequest } from 'app/services/outbox/queue';
import { recordOf } from 'app/services/outbox/written-record';
import { nameLateWrite, type LateWrite } from './late-writes';
import type { ActivityLog } from '../scout-logs/types';
import type { RefusedEntry } from '../app/types';

/** Takes the place of the URL in the queue for a save that failed after its user had left. It is never sent. */
export const LEFT_BEHIND = 'leftBehind';

/** Describes the entry in the user's words. Undefined for writes without a name, such as marking a notification as read. */
export const describeRefused = (queued: OfflineRequest, write?: LateWrite): RefusedEntry | undefined => {
  if (queued.input === LEFT_BEHIND) return JSON.parse(queued.init.body) as RefusedEntry;
  if (write) return { ...nameLateWrite(write), userId: write.userId };
  const log = /\/scoutLogs\/(\w+)Logs/.exec(queued.input)?.[1] as ActivityLog | undefined;
  return log && { log, numbers: [], userId: recordOf(queued).person };
};

/** Merges several refusals of one advancement into one entry. */
export const addRefused = (entries: readonly RefusedEntry[] = [], added?: RefusedEntry): readonly RefusedEntry[] => {
  if (!added) return entries;
  const nameOf = ({ name, log, title, userId, isLeftBehind }: RefusedEntry) => [name, log, title, userId, isLeftBehind].join();
  const isSame = (entry: RefusedEntry): boolean => nameOf(entry) === nameOf(added);
  const known = entries.find(isSame);
  if (!known) return [...entries, added];
  const numbers = [...new Set([...known.numbers, ...added.numbers])];
  return entries.map((entry) => (entry === known ? { ...entry, numbers } : entry));
};
