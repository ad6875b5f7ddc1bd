import { PIN_TRIES } from 'app/config/storage-keys';
import { storage } from 'app/services/storage';

const { key } = PIN_TRIES;

/**
 * The number of wrong access PINs in a row, including those in other tabs. Only an unlock resets it, however long ago
 * they were.
 */
export const checkTries = async (userId: string): Promise<number> => {
  try {
    await storage.refresh(key);
    return (await storage.loadRecord<number | null>({ key, id: userId })) ?? 0;
  } catch {
    return 0;
  }
};

export const setPinTries = (userId: string, tries: number): Promise<void> =>
  storage.saveRecord({ key, id: userId, data: tries, mayStayInMemory: true });

export const resetPinTries = (userId: string): Promise<void> => setPinTries(userId, 0);
