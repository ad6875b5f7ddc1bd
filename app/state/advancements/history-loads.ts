import type { AppThunk, RootState } from '../types';
import { kinds } from './kinds';
import { advancementLoaders } from './loaders';
import { getUserAdvancementsSelector, isRecordAwaited, isRecordUnread } from './panel-helpers';

/** Errors are looked up in this order. */
const HISTORY = ['meritBadge', 'elective', 'adventure', 'award', 'rank'] as const;
const getLists = HISTORY.map(getUserAdvancementsSelector);

export const isHistoryLoading = (state: RootState): boolean => getLists.some((getList) => getList(state).loading === true);

const findError = (state: RootState): unknown => getLists.map((getList) => getList(state).error).find(Boolean);

/** The error code of the first list that could not be read. */
export const getHistoryError = (state: RootState): string | undefined => {
  const error = findError(state);
  return typeof error === 'object' ? (error as { message?: string } | null)?.message : (error as string | undefined);
};

/** Whether a list is missing, and the error that the screen shows doesn't say so. */
export const hasUnreportedGap = (state: RootState): boolean => {
  const shown = findError(state);
  return HISTORY.some((type) => isRecordUnread(type, state) && (!shown || getUserAdvancementsSelector(type)(state).error !== shown));
};

/** Why the history is empty: a list is still being read, one couldn't be read, or the scout hasn't completed anything. */
export const getEmptyHistoryState = (state: RootState): 'awaited' | 'unread' | 'empty' => {
  if (isHistoryLoading(state) || HISTORY.some((type) => isRecordAwaited(type, state))) return 'awaited';
  return getHistoryError(state) || HISTORY.some((type) => isRecordUnread(type, state)) ? 'unread' : 'empty';
};

/** Reads all lists of the viewed scout that the history consists of. */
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
