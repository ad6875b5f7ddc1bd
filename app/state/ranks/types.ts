import type { AdvancementListState, AdvancementSlice } from '../advancements/list-state';
import type { AdvancementEntry } from '../advancements/types';

/** A rank on record, or one version of a rank in the catalogue. */
export interface RankEntry extends AdvancementEntry {
  /** The last submission waits for the network, and the user has not closed the notice of it. */
  updateOffline?: boolean;
}

/** Ranks by programme id, in the order in which they are earned. */
export type RanksByProgram = Readonly<Record<string, RankEntry[] | undefined>>;

export interface RanksList extends AdvancementListState<RanksByProgram | never[]> {
  ranksLoadedFromRecord?: boolean;
  /** A submission is under way; on "all": a rank is being added to a scout's record. */
  updating?: boolean;
}

export type RanksState = AdvancementSlice<RanksList>;

/** A rank of the viewed scout with its status and progress settled by the rank rules. */
export interface UserRank extends RankEntry {
  previousRankEarned: boolean;
  previousRankRequired: boolean;
  /** The rank belongs to a den that the scout has not reached. */
  rankNotInDen: boolean;
}

export type UserRanksByProgram = Readonly<Record<string, UserRank[] | undefined>>;
