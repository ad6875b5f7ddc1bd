import { advancementInitialState } from '../advancement-initial-state';
import type { AdvancementEntry } from './types';

/** One list of a kind of advancement: the catalogue under "all", or a scout's record under their user id. */
export interface AdvancementListState<Entries = AdvancementEntry[]> {
  entries?: Entries;
  loading?: boolean;
  error?: unknown;
  isSuccess?: boolean;
  fetchDate?: Date | null;
  expiredDate?: number;
}

/** The slice of one kind. Use `listOf` to read a scout's list, because user ids are texts. */
export interface AdvancementSlice<List = AdvancementListState> {
  all: List;
  favorites: unknown[];
  [userId: `${number}`]: List | undefined;
}

export const emptySlice: AdvancementSlice<{ loading: boolean; entries: never[] }> = advancementInitialState;

/** The data that a slice has for one scout, beside its flags. */
export const ofScout = <Value>(state: { readonly [userId: `${number}`]: Value }, userId: string | null | undefined): Value | undefined =>
  (state as Readonly<Record<string, Value>>)[userId ?? ''];

export const listOf = <List>(slice: AdvancementSlice<List>, key: string | null | undefined): List | undefined =>
  (slice as object as Readonly<Record<string, List | undefined>>)[key ?? ''];

/** If a scout has several records of an award, returns the one with the given `userAwardId`, or else the first. */
export const findEntry = (slice: AdvancementSlice, key: string, id: unknown, userAwardId?: unknown): AdvancementEntry | undefined => {
  const records = listOf(slice, key)?.entries?.filter((entry) => entry.id === id) ?? [];
  const own = userAwardId ? records.find((entry) => String(entry.userAwardId) === String(userAwardId)) : undefined;
  return own ?? records[0];
};

/** Changes the list under one key. The other lists stay the same objects. */
export const changeList = <List extends object, Slice extends AdvancementSlice<List>>(
  slice: Slice & AdvancementSlice<List>,
  key: string,
  change: (list: Partial<List>) => Partial<List>,
): Slice => {
  const list = listOf(slice, key) ?? {};
  return { ...slice, [key]: { ...list, ...change(list) } };
};
