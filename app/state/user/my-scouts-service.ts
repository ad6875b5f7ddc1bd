import { requestMyScouts } from 'app/api/persons';
import { StorageKey } from 'app/config/storage-keys';
import { storage } from 'app/services/storage';
import { watchSaves } from '../offline/fresh-reads';

/** Names the connecting of scouts for the reads beside it. */
export const SCOUT_SAVES = 'scouts';

const { key, expires } = StorageKey.scouts;

interface ScoutRecord {
  userId: string;
  [field: string]: unknown;
}

export const transformMyScouts = (records: readonly ScoutRecord[] = []): string[] => records.map(({ userId }) => String(userId));

const withoutDuplicates = (records: readonly ScoutRecord[]): ScoutRecord[] => {
  const seen = new Set<string>();
  return records.filter(({ userId }) => !seen.has(String(userId)) && seen.add(String(userId)));
};

export const getMyScouts = async (userId: string): Promise<string[]> => {
  try {
    const isFresh = watchSaves(SCOUT_SAVES);
    const records = withoutDuplicates(await requestMyScouts<ScoutRecord[]>(userId));
    if (isFresh()) void storage.saveSecure({ key, id: userId, data: records, expires }).catch(() => undefined);
    return transformMyScouts(records);
  } catch (apiError) {
    throw { message: 'unableToGetScouts', apiError };
  }
};

export const loadMyScouts = async (userId: string, online?: boolean): Promise<string[]> => {
  try {
    const records = await storage.loadSecure<ScoutRecord[] | undefined>({ key, id: userId, refetchParams: { id: userId, online } });
    if (!records) throw new Error('The list was fetched, not read');
    return transformMyScouts(records);
  } catch (storageError) {
    throw { message: 'loadMyScoutsFailed', storageError };
  }
};
