/*
 * Ties each rank request to the function that cleans its answer and to the error codes for its
 * failures. The shared steps in service-steps do the reading, loading and sending, and get the
 * kind 'rank' with each call. Catalogue ranks come from the built-in list; requirements and the
 * scout's ranks come from the API or the stored list.
 */
import { fetchRankRequirements, fetchUserRankRequirements, fetchUserRanks, postUserRank } from 'app/api/ranks';
import { withErrorCode } from 'app/services/http-errors';
import { getRanks } from '../advancements/entries';
import {
  asList,
  begin,
  loadList,
  readCatalogueRequirements,
  readList,
  readScoutRequirements,
  sendRequirements,
  type Submission,
} from '../advancements/service-steps';
import { addToStoredList } from '../advancements/stored-records';
import type { SourceRecord } from '../advancements/types';
import {
  cleanRanksResponse,
  cleanUserRanksResponse,
  transformRanksRequirements,
  transformUserRanksRequirements,
  type UserRanksGroup,
} from './transforms';
import type { RankEntry } from './types';

type Id = number | string;

/** The built-in catalogue; it needs no network. */
export const getDefaultRanks = (): Promise<SourceRecord[]> =>
  withErrorCode('getRanksFailed', () => cleanRanksResponse(getRanks()), 'error');

/**
 * The answer groups the ranks under `program`. Cleaning flattens the groups into one record per
 * rank, and each record keeps its group's programme id.
 */
export const getUserRanks = (userId: Id) =>
  readList('rank', userId, fetchUserRanks(userId), ({ program }) => cleanUserRanksResponse(asList(program) as UserRanksGroup[]), [
    'getUserRanksFailed',
    'saveUserRanksFailed',
  ]);

export const loadUserRanks = (userId: Id) => loadList('rank', userId, 'loadUserRanksError');

export const getRankRequirements = (rankId: Id) =>
  readCatalogueRequirements('rank', rankId, fetchRankRequirements(rankId), transformRanksRequirements, [
    'getRequirementsFailed',
    'saveRankRequirementsFailed',
  ]);

export const getUserRankRequirements = (userId: Id, rankId: Id) =>
  readScoutRequirements('rank', userId, rankId, fetchUserRankRequirements(userId, rankId), transformUserRanksRequirements, [
    'getRequirementsFailed',
    'saveUserRankRequirementsFailed',
  ]);

export const setUserRankRequirement = (submission: Submission) => sendRequirements('rank', submission, 'setUserRankRequirementsFailed');

/**
 * Rejects before anything is stored, so a rank that the service refused doesn't get into the
 * stored list.
 */
export const addRankToUserRecord = async (userId: Id, rank: RankEntry, online: boolean): Promise<void> => {
  await begin(postUserRank(userId, rank.id, online), 'startRankFailed', 'rankAlreadyAdded');
  // Not awaited, so the caller continues before the write is done. A reload straight afterwards
  // may not find the rank yet.
  void addToStoredList('rank', userId, rank.id, rank);
};
