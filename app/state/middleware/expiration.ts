import type { Action, Middleware } from 'redux';
import { StorageKey } from 'app/config/storage-keys';
import { storage } from 'app/services/storage';
import { allKinds } from '../advancements/kinds';
import type { RootState } from '../types';

type Step = Middleware<object, RootState>;

interface ListAction extends Action {
  userId?: string | number;
  logType?: string;
  [field: string]: unknown;
}

const second = 1000;
const minute = 60 * second;
const hour = 60 * minute;
const day = 24 * hour;

type FetchDateId = (action: ListAction) => string;

/** Lists whose last fetch date is stored. The key is the part of the action type between GET or LOAD and SUCCESS. */
const FETCH_DATE_IDS: Readonly<Record<string, FetchDateId>> = {
  SCOUT_LOGS: ({ logType, userId }) => `scoutLogs-${logType}-${userId}`,
  ACTIVITY_LOG_SUMMARY: ({ userId }) => `activitySummary-${userId}`,
  ...Object.fromEntries(
    allKinds.flatMap(({ slice, plural }): [string, FetchDateId][] => [
      [`USER_${plural}`, ({ userId }) => `${slice}-${userId}`],
      [plural, () => `${slice}-all`],
    ]),
  ),
};

const byType = (verb: 'GET' | 'LOAD'): ReadonlyMap<string, FetchDateId> =>
  new Map(Object.entries(FETCH_DATE_IDS).map(([list, id]) => [`${verb}_${list}_SUCCESS`, id]));

const fetched = byType('GET');
const loaded = byType('LOAD');

const TIMES_TO_LIVE: ReadonlyMap<string, number> = new Map([
  ...allKinds.flatMap(({ single, plural }): [string, number][] => [
    [`GET_USER_${single}_REQUIREMENTS_SUCCESS`, 45 * second],
    [`GET_${single}_REQUIREMENTS_SUCCESS`, 48 * hour],
    [`GET_USER_${plural}_SUCCESS`, 6 * hour],
    [`GET_${plural}_SUCCESS`, day],
  ]),
  ['GET_LEADERSHIP_HISTORY_SUCCESS', 3 * hour],
]);

const readFetchDate = async (id: string): Promise<Date> =>
  new Date((await storage.loadRecord({ key: StorageKey.fetchDate.key, id })) as string);

const writeFetchDate = (id: string): Date => {
  const date = new Date();
  // Not awaited: if the date is lost, the list only looks older than it is.
  storage.saveRecord({ key: StorageKey.fetchDate.key, id, data: date.toISOString(), mayStayInMemory: true }).catch(() => undefined);
  return date;
};

/** Adds the fetch date to a list loaded from the device. The action waits for it. */
export const loadFetchDate: Step = () => (next) => (input) => {
  const action = input as ListAction;
  const id = loaded.get(action.type);
  if (!id) return next(action);
  return readFetchDate(id(action)).then(
    (fetchDate) => next({ ...action, fetchDate }),
    () => next({ ...action, fetchDate: null }),
  );
};

/** Stores the date when a list was fetched. */
export const setFetchDate: Step = () => (next) => (input) => {
  const action = input as ListAction;
  const id = fetched.get(action.type);
  return next(id ? { ...action, fetchDate: writeFetchDate(id(action)) } : action);
};

/** Adds the time until which fetched data counts as fresh. */
export const updateExpiration: Step = () => (next) => (input) => {
  const action = input as ListAction;
  const timeToLive = TIMES_TO_LIVE.get(action.type);
  return next(timeToLive === undefined ? action : { ...action, expiredDate: Date.now() + timeToLive });
};

type Path = (action: ListAction, state: RootState) => unknown[];

const valueAt = (root: unknown, path: readonly unknown[]): unknown =>
  path.reduce<unknown>((value, key) => (value as Record<string, unknown> | null | undefined)?.[String(key)], root);

const requirementPath =
  (slice: string, idField: string, owner: (action: ListAction) => unknown): Path =>
  (action, state) => {
    const entries = valueAt(state, [slice, owner(action), 'entries']);
    const position = Array.isArray(entries) ? entries.findIndex((entry: { id?: unknown } | null) => entry?.id === action[idField]) : -1;
    return [slice, owner(action), 'entries', position];
  };

/** The path in the state to the data of each named read. */
const GATED: ReadonlyMap<string, Path> = new Map<string, Path>([
  ...allKinds.flatMap(({ name, slice, single, plural }): [string, Path][] => [
    [`GET_USER_${plural}_THUNK`, ({ userId }) => [slice, userId]],
    [`GET_${plural}_THUNK`, () => [slice, 'all']],
    [`GET_USER_${single}_REQUIREMENTS_THUNK`, requirementPath(slice, `${name}Id`, ({ userId }) => userId)],
    [`GET_${single}_REQUIREMENTS_THUNK`, requirementPath(slice, `${name}Id`, () => 'all')],
  ]),
  ['LEADERSHIP_HISTORY_THUNK', (action) => ['leadership', action]],
]);

/**
 * Blocks a named read while its data is fresh or loading. In practice all reads pass, and screens rely on that: the first
 * middleware runs the thunks, and plain actions have no name.
 */
export const reviewExpiration: Step = (store) => (next) => (input) => {
  const action = input as ListAction;
  const path = typeof action.realName === 'string' ? GATED.get(action.realName) : undefined;
  if (!path) return next(action);
  const state = store.getState();
  const entry = valueAt(state, path(action, state)) as { expiredDate?: number; loading?: boolean } | undefined;
  const isFresh = Boolean(entry?.expiredDate && entry.expiredDate >= Date.now());
  return isFresh || entry?.loading ? Promise.resolve(null) : next(action);
};
