import { PIN_TRIES } from 'app/config/storage-keys';
import { storage } from 'app/services/storage';

const { key } = PIN_TRIES;

/** Wrong access PINs in a row, those of other tabs too. However long ago they were, only an unlock clears them. */
export const checkTries = async (userId: string): Promise<number> => {
  try {
    await storage.refresh(key);
    return (await storage.loadRecord<number | null>({ key, id: userId })) ?? 0;
  } catch {
    return 0;
  }
};

export const setPinTries = (userId: string, tries: number): Promise<void> => storage.saveRecord({ key, id: userId, data: tries });

export const resetPinTries = (userId: string): Promise<void> => setPinTries(userId, 0);
