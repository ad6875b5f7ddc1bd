import type { AppThunk, RootState } from '../types';
import { kinds } from './kinds';
import { advancementLoaders } from './loaders';
import { getUserAdvancementsSelector } from './panel-helpers';

/** In this order a failure is looked for. */
const HISTORY = ['meritBadge', 'elective', 'adventure', 'award', 'rank'] as const;
const getLists = HISTORY.map(getUserAdvancementsSelector);

export const isHistoryLoading = (state: RootState): boolean => getLists.some((getList) => getList(state).loading === true);

/** The code of the first list that could not be read. */
export const getHistoryError = (state: RootState): string | undefined => {
  const error = getLists.map((getList) => getList(state).error).find(Boolean);
  return typeof error === 'object' ? (error as { message?: string } | null)?.message : (error as string | undefined);
};

/** Reads every list of the viewed scout that the history is made from. */
export const loadHistory =
  (force = false): AppThunk =>
  (dispatch, getState) => {
    const userId = getState().user.selectedProfile ?? '';
    for (const type of HISTORY) {
      const reads = advancementLoaders[kinds[type].inPrograms];
      const load = force ? reads?.forceGetOwn : reads?.getOwn;
      if (load) void dispatch(load(userId));
    }
  };
