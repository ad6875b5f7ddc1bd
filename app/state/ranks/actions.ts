/*
 * Lists the fields that each rank action carries, keyed by the action's type. Reads and saves name
 * the rank, its programme and, for a scout's own record, the user, because the reducer needs these
 * to find the entry to change.
 */
import type { ListActions } from '../advancements/kind-actions';
import type { ReadActions } from '../read-actions';
import type { RankEntry, RanksByProgram } from './types';

type ProgramId = number | string | undefined;

interface OneRank {
  rankId: number;
  programId: ProgramId;
}

interface OwnRank extends OneRank {
  userId: string;
}

interface AddedRank {
  rank: RankEntry;
  programId: ProgramId;
  userId: string;
}

/**
 * Partial, because the reducer lays these fields over the rank that it already holds.
 */
type Requirements = { rank: Partial<RankEntry> };

export interface RankActions
  extends
    ListActions<'rank', RanksByProgram>,
    ReadActions<'GET_RANK_REQUIREMENTS', OneRank, Requirements>,
    ReadActions<'GET_USER_RANK_REQUIREMENTS', OwnRank, Requirements> {
  ADD_RANK_TO_USER_RECORD: AddedRank;
  ADD_RANK_TO_USER_RECORD_SUCCESS: AddedRank;
  ADD_RANK_TO_USER_RECORD_FAILURE: AddedRank & { error: unknown };
  /**
   * The reducer keeps `offline` as the rank's `updateOffline`.
   */
  UPDATE_USER_RANK_REQUIREMENTS: OwnRank & { offline: boolean };
  UPDATE_USER_RANK_SUCCESS_REQUIREMENTS: OwnRank & { rank: Partial<RankEntry> };
  UPDATE_USER_RANK_FAILURE_REQUIREMENTS: OwnRank & { error: unknown };
  UPDATE_USER_RANK_REQUIREMENTS_OFFLINE: OwnRank;
}
