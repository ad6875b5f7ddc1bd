import type { ActionError } from 'app/services/http-errors';
import type { AppAction } from '../types';
import type { AdvancementEntry } from './types';

/** One list of a type of advancement: the catalogue under "all", a scout's record under his user id. */
export interface AdvancementListState<Entries = AdvancementEntry[]> {
  entries?: Entries;
  loading?: boolean;
  error?: unknown;
  isSuccess?: boolean;
  fetchDate?: Date | null;
  expiredDate?: number;
}

export interface ListSuccessAction extends AppAction {
  userId?: string;
  fetchDate?: Date | null;
  expiredDate?: number;
}

export interface FailureAction extends AppAction {
  error?: ActionError;
}

/** The code of a failure, or the failure itself when it has none. */
export const errorCode = ({ error }: FailureAction): unknown => error?.message ?? error;

/** Changes the list under one key; the others stay the very same objects. */
export const changeList = <Slice extends object>(
  slice: Slice,
  key: string,
  change: (list: AdvancementListState<unknown>) => object,
): Slice => {
  const list = ((slice as Record<string, unknown>)[key] ?? {}) as AdvancementListState<unknown>;
  return { ...slice, [key]: { ...list, ...change(list) } };
};

export const listRequested = { error: null, loading: true, isSuccess: false };

export const listArrived = <Entries>(
  entries: Entries,
  { fetchDate, expiredDate }: ListSuccessAction,
): AdvancementListState<Entries> => ({ error: null, loading: false, isSuccess: true, entries, fetchDate, expiredDate });
