import { withErrorCode } from 'app/services/http-errors';
import { sendWaitingFirst } from 'app/services/outbox/waiting-writes';
import type { WrittenRecord } from 'app/services/outbox/written-record';

/** How many saves have begun or ended in this run: of a scout's record by his id, of other lists by their name. */
const saves = new Map<string, number>();

const count = (saveKey: string): void => {
  saves.set(saveKey, (saves.get(saveKey) ?? 0) + 1);
};

/** Every save runs in here, so that reads know of it. One that failed may have arrived all the same. */
export const saving = async <Result>(saveKey: string, save: () => Promise<Result>): Promise<Result> => {
  count(saveKey);
  try {
    return await save();
  } finally {
    count(saveKey);
  }
};

/** Tells, whenever it is asked, whether an answer to what is asked now still holds beside the user's own changes. */
export const watchSaves = (saveKey: string | number): (() => boolean) => {
  const before = saves.get(String(saveKey));
  return () => saves.get(String(saveKey)) === before;
};

/** Reads again when there was a save meanwhile: the answer may be from before it, and would undo it on the screen. */
export const readAfterSaves = async <Answer>(saveKey: string, read: () => Promise<Answer>): Promise<Answer> => {
  const isFresh = watchSaves(saveKey);
  const answer = await read();
  return isFresh() ? answer : readAfterSaves(saveKey, read);
};

/**
 * The same for records whose writes may wait for the network: these are sent first. `refused` is the error code when they
 * can't be sent, the same one as when the read itself fails.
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
