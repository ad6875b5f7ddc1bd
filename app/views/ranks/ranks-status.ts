import { isRecordUnread } from 'app/state/advancements/panel-helpers';
import { listOf } from 'app/state/advancements/list-state';
import { DISABLED, EARNED, isAboveStatus } from 'app/state/advancements/status';
import type { AdvancementStatus } from 'app/state/advancements/types';
import type { RootState } from 'app/state/types';
import type { RanksList } from 'app/state/ranks/types';

const NO_LIST: RanksList = {};

/** The list of the viewed scout's own ranks, with its loading and error flags. */
export const getOwnRanksList = ({ ranks, user }: RootState): RanksList => listOf(ranks, user.selectedProfile) ?? NO_LIST;

export const isLoadingRanks = (state: RootState): boolean => getOwnRanksList(state).loading || state.ranks.all.loading || false;

export const isRankRecordUnread = (state: RootState): boolean => isRecordUnread('rank', state);

export const getRanksError = (state: RootState): unknown => getOwnRanksList(state).error || state.ranks.all.error;

/**
 * The status that all requirements of the rank must show: an approved rank is final, and a blocked or unread one can't be
 * edited. An empty text if each requirement keeps its own status.
 */
export const getForcedRequirementStatus = (
  status: AdvancementStatus | undefined,
  isLoadedFromRecord: boolean,
  worksAhead: boolean,
): AdvancementStatus | '' => {
  if (status && isAboveStatus(status, EARNED)) return status;
  // Mossel scouts work ahead: they see and continue their work on a blocked rank.
  return isLoadedFromRecord && (status !== DISABLED || worksAhead) ? '' : DISABLED;
};
