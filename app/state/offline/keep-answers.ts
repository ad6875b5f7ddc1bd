import type { WriteOptions } from 'app/services/record-store';
import { storage } from 'app/services/storage';
import { watchSaves } from './fresh-reads';

/**
 * Call this before a request. The function that it returns stores the answer on the device for offline use, and passes it on.
 * It skips the copy if a save under `saveKey` ran in the meantime, because the answer may be from before that save.
 */
export const keepAnswers = (record: Omit<WriteOptions, 'data'>, saveKey?: string) => {
  const isFresh = saveKey === undefined ? () => true : watchSaves(saveKey);
  return <Answer>(data: Answer): Answer => {
    // The screen has its data already. If this fails, only the copy for offline use is missing.
    if (isFresh()) void storage.saveRecord({ ...record, data, mayStayInMemory: true }).catch(() => undefined);
    return data;
  };
};
