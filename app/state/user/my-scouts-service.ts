/*
 * Reads the ids of a user's scouts, over the network or from the device. A network answer loses
 * its duplicates before it is kept, and both paths then reduce the records to text ids.
 */
import { requestMyScouts } from 'app/api/persons';
import { StorageKey } from 'app/config/storage-keys';
import { withErrorCode } from 'app/services/http-errors';
import { storage } from 'app/services/storage';
import { keepAnswers } from '../offline/keep-answers';

/** The save key for connecting scouts. Reads of this list run again after such a save. */
export const SCOUT_SAVES = 'scouts';

const { key, expires } = StorageKey.scouts;

interface ScoutRecord {
  userId: string;
  [field: string]: unknown;
}

export const transformMyScouts = (records: readonly ScoutRecord[] = []): string[] => records.map(({ userId }) => String(userId));

/**
 * Set.add returns the set, which is truthy, so the first record of an id stays. The ids 1 and '1'
 * count as the same.
 */
const withoutDuplicates = (records: readonly ScoutRecord[]): ScoutRecord[] => {
  const seen = new Set<string>();
  return records.filter(({ userId }) => !seen.has(String(userId)) && seen.add(String(userId)));
};

export const getMyScouts = (userId: string): Promise<string[]> =>
  withErrorCode('unableToGetScouts', async () => {
    const keep = keepAnswers({ key, id: userId, expires }, SCOUT_SAVES);
    return transformMyScouts(keep(withoutDuplicates(await requestMyScouts<ScoutRecord[]>(userId))));
  });

export const loadMyScouts = (userId: string, online?: boolean): Promise<string[]> =>
  withErrorCode(
    'loadMyScoutsFailed',
    async () => {
      const records = await storage.loadSecure<ScoutRecord[] | undefined>({ key, id: userId, refetchParams: { id: userId, online } });
      // An empty stored list is truthy and resolves to no scouts. Only a missing list rejects.
      if (!records) throw new Error('The list was fetched, not read');
      return transformMyScouts(records);
    },
    'storageError',
  );
