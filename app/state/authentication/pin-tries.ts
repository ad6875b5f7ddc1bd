import { PIN_TRIES } from 'app/config/storage-keys';
import { storage } from 'app/services/storage';

const { key, expires } = PIN_TRIES;

/** Wrong access PINs in a row. They are forgotten half an hour after the last one. */
export const checkTries = async (userId: string): Promise<number> => {
  try {
    return (await storage.loadRecord<number | null>({ key, id: userId })) ?? 0;
  } catch {
    return 0;
  }
};

export const setPinTries = (userId: string, tries: number): Promise<void> =>
  storage.saveRecord({ key, id: userId, data: tries, expires });

export const resetPinTries = (userId: string): Promise<void> => setPinTries(userId, 0);
