import { StorageKey } from 'app/config/storage-keys';
import { takeTurns } from 'app/platform/take-turns';
import { storage } from 'app/services/storage';
import type { FavoriteId, FavoritesState } from './types';

const { key } = StorageKey.favorites;

/** Everybody has favourites of his own for each scout. */
const address = (userId: string, scoutId: string) => ({ key, id: `${userId}-${scoutId}` });

const read = async (userId: string, scoutId: string): Promise<FavoritesState> => {
  try {
    return (await storage.loadRecord<FavoritesState | null>(address(userId, scoutId))) ?? {};
  } catch {
    return {};
  }
};

/** One after the other: a quick second tap must not start from the list before the first, nor a slow load undo it. */
const inTurn = <Result>(work: () => Promise<Result>): Promise<Result> => takeTurns('favorites', work);

export const loadFavorites = async (userId: string, scoutId: string): Promise<Record<string, { favorites: FavoriteId[] }>> => {
  const stored = await inTurn(() => read(userId, scoutId));
  return Object.fromEntries(Object.entries(stored).map(([kind, favorites]) => [kind, { favorites }]));
};

/** Of the person at the device, whose account ends. */
export const forgetFavorites = async (): Promise<void> => {
  await Promise.all((await storage.listIds(key)).map((id) => storage.removeRecord({ key, id })));
};

export const toggleFavorite = (userId: string, scoutId: string, kind: string, id: FavoriteId): Promise<FavoriteId[]> =>
  inTurn(async () => {
    const stored = await read(userId, scoutId);
    const before = new Set(stored[kind]);
    const favorites = before.delete(id) ? [...before] : [...before, id];
    // The next read sees this record before it is on the disk.
    void storage.saveRecord({ ...address(userId, scoutId), data: { ...stored, [kind]: favorites } }).catch(() => undefined);
    return favorites;
  });
