import { StorageKey } from 'app/config/storage-keys';
import { takeTurns } from 'app/platform/take-turns';
import { storage } from 'app/services/storage';
import type { FavoriteId, FavoritesState } from './types';

const { key } = StorageKey.favorites;

/** Each user has their own favourites for each scout. */
const address = (userId: string, scoutId: string) => ({ key, id: `${userId}-${scoutId}` });

const read = async (userId: string, scoutId: string): Promise<FavoritesState> => {
  try {
    return (await storage.loadRecord<FavoritesState | null>(address(userId, scoutId))) ?? {};
  } catch {
    return {};
  }
};

/**
 * Runs one task after the other: a quick second tap must not start from the list before the first, and a slow load must not
 * undo a tap.
 */
const inTurn = <Result>(work: () => Promise<Result>): Promise<Result> => takeTurns('favorites', work);

export const loadFavorites = async (userId: string, scoutId: string): Promise<Record<string, { favorites: FavoriteId[] }>> => {
  const stored = await inTurn(() => read(userId, scoutId));
  return Object.fromEntries(Object.entries(stored).map(([kind, favorites]) => [kind, { favorites }]));
};

/** Deletes the favourites of the signed-in person, whose account is being deleted. */
export const forgetFavorites = async (): Promise<void> => {
  await Promise.all((await storage.listIds(key)).map((id) => storage.removeRecord({ key, id })));
};

export const toggleFavorite = (userId: string, scoutId: string, kind: string, id: FavoriteId): Promise<FavoriteId[]> =>
  inTurn(async () => {
    const stored = await read(userId, scoutId);
    const before = new Set(stored[kind]);
    const favorites = before.delete(id) ? [...before] : [...before, id];
    // The next read returns this record even before it is on the disk.
    const record = { ...address(userId, scoutId), data: { ...stored, [kind]: favorites }, mayStayInMemory: true };
    void storage.saveRecord(record).catch(() => undefined);
    return favorites;
  });
