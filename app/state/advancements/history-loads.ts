import { ADVENTURES, AWARDS, ELECTIVES, MERIT_BADGES, RANKS } from 'app/config/programs';
import type { AdvancementKind } from 'app/config/programs';
import type { AppThunk, RootState } from '../types';
import { advancementLoaders } from './loaders';
import { getUserAdvancementsSelector } from './panel-helpers';

const HISTORY_KINDS: readonly AdvancementKind[] = [MERIT_BADGES, ADVENTURES, ELECTIVES, AWARDS, RANKS];

/** In this order a failure is looked for. */
const getLists = (['meritBadge', 'elective', 'adventure', 'award', 'rank'] as const).map(getUserAdvancementsSelector);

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
    for (const kind of HISTORY_KINDS) {
      const load = force ? advancementLoaders[kind]?.forcedFetch : advancementLoaders[kind]?.fetch;
      if (load) void dispatch(load(userId));
    }
  };
