import type { AdvancementListState, AdvancementSlice } from '../advancements/list-state';
import type { AdvancementEntry } from '../advancements/types';

/** A rank on record, or one version of a rank in the catalogue. */
export interface RankEntry extends AdvancementEntry {
  /** The last save waits for the network, and the user hasn't closed the notice about it. */
  updateOffline?: boolean;
}

/** Ranks by programme id, in the order in which they are earned. */
export type RanksByProgram = Readonly<Record<string, RankEntry[] | undefined>>;

export interface RanksList extends AdvancementListState<RanksByProgram | never[]> {
  ranksLoadedFromRecord?: boolean;
  /** A save is running. On the list "all", a rank is being added to a scout's record. */
  updating?: boolean;
}

export type RanksState = AdvancementSlice<RanksList>;

/** A rank of the viewed scout with the status and progress that the rank rules give it. */
export interface UserRank extends RankEntry {
  previousRankEarned: boolean;
  previousRankRequired: boolean;
  /** The rank belongs to a den that the scout has not reached. */
  rankNotInDen: boolean;
}

export type UserRanksByProgram = Readonly<Record<string, UserRank[] | undefined>>;
