import { sendWaitingFirst } from 'app/services/outbox/waiting-writes';
import type { WrittenRecord } from 'app/services/outbox/written-record';

/** How many saves of each scout's record, or of what else a key names, have begun or ended in this run. */
const saves = new Map<string, number>();

const count = (userId: string): void => {
  saves.set(userId, (saves.get(userId) ?? 0) + 1);
};

/** Every save runs in here, so that reads know of it. */
export const saving = async <Result>(userId: string, save: () => Promise<Result>): Promise<Result> => {
  count(userId);
  const result = await save();
  count(userId);
  return result;
};

/** Tells, whenever it is asked, whether an answer to what is asked now still holds beside the scout's own changes. */
export const watchSaves = (userId: string | number): (() => boolean) => {
  const before = saves.get(String(userId));
  return () => saves.get(String(userId)) === before;
};

/** Reads again when there was a save meanwhile: the answer may be from before it, and would take the ticks back. */
export const readFresh = async <Answer>(
  record: WrittenRecord,
  read: () => Promise<Answer>,
  saveKey = record.person ?? '',
): Promise<Answer> => {
  await sendWaitingFirst(record, true);
  const isFresh = watchSaves(saveKey);
  const answer = await read();
  return isFresh() ? answer : readFresh(record, read, saveKey);
};
