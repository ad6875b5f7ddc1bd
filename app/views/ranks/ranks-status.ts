import { isRecordUnread } from 'app/state/advancements/panel-helpers';
import { listOf } from 'app/state/advancements/list-state';
import { DISABLED, EARNED, isAboveStatus } from 'app/state/advancements/status';
import type { AdvancementStatus } from 'app/state/advancements/types';
import type { RootState } from 'app/state/types';
import type { RanksList } from 'app/state/ranks/types';

const NO_LIST: RanksList = {};

/** The viewed scout's ranks as they were read, with their flags. */
export const getOwnRanksList = ({ ranks, user }: RootState): RanksList => listOf(ranks, user.selectedProfile) ?? NO_LIST;

export const isLoadingRanks = (state: RootState): boolean => getOwnRanksList(state).loading || state.ranks.all.loading || false;

export const isRankRecordUnread = (state: RootState): boolean => isRecordUnread('rank', state);

export const getRanksError = (state: RootState): unknown => getOwnRanksList(state).error || state.ranks.all.error;

/** One status for every requirement: an approved rank is settled, a blocked one or one that could not be read can't be worked on. */
export const getForcedRequirementStatus = (
  status: AdvancementStatus | undefined,
  isLoadedFromRecord: boolean,
  worksAhead: boolean,
): AdvancementStatus | '' => {
  if (status && isAboveStatus(status, EARNED)) return status;
  // Mossel scouts work ahead: a blocked rank shows what they have done, and takes more.
  return isLoadedFromRecord && (status !== DISABLED || worksAhead) ? '' : DISABLED;
};
