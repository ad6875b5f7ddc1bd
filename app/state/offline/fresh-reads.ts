import { withErrorCode } from 'app/services/http-errors';
import { sendWaitingFirst } from 'app/services/outbox/waiting-writes';
import type { WrittenRecord } from 'app/services/outbox/written-record';

/**
 * Counts the starts and ends of saves in this run. The key is the scout's id for their records, or the name of another list.
 */
const saves = new Map<string, number>();

const count = (saveKey: string): void => {
  saves.set(saveKey, (saves.get(saveKey) ?? 0) + 1);
};

/** Every save runs in here, so that reads know of it. A failed save counts too, because it may have reached the service. */
export const saving = async <Result>(saveKey: string, save: () => Promise<Result>): Promise<Result> => {
  count(saveKey);
  try {
    return await save();
  } finally {
    count(saveKey);
  }
};

/** Returns a function that tells whether an answer requested now is still valid, or may lack a newer save by the user. */
export const watchSaves = (saveKey: string | number): (() => boolean) => {
  const before = saves.get(String(saveKey));
  return () => saves.get(String(saveKey)) === before;
};

/** Reads again if there was a save in the meantime: the answer may be from before it, and would undo it on the screen. */
export const readAfterSaves = async <Answer>(saveKey: string, read: () => Promise<Answer>): Promise<Answer> => {
  const isFresh = watchSaves(saveKey);
  const answer = await read();
  return isFresh() ? answer : readAfterSaves(saveKey, read);
};

/**
 * Like `readAfterSaves`, for records whose writes may wait for the network: these are sent first. `refused` is the error code
 * if they can't be sent, the same as when the read itself fails.
 */
export const readFresh = <Answer>(
  record: WrittenRecord,
  refused: string,
  read: () => Promise<Answer>,
  saveKey = record.person ?? '',
): Promise<Answer> =>
  readAfterSaves(saveKey, async () => {
    await withErrorCode(refused, () => sendWaitingFirst(record, true));
    return read();
  });
