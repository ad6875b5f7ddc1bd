import {
  fetchRankRequirements,
  fetchUserRankRequirements,
  fetchUserRanks,
  postUserRank,
} from 'app/api/ranks';
import { postRequirementUpdates } from 'app/api/requirement-updates';
import { StorageKey } from 'app/config/storage-keys';
import { isApiError } from 'app/services/http-errors';
import { getRanks as getRanksCatalogue } from '../advancements/entries';
import {
  addToStoredList,
  loadStoredList,
  patchStoredList,
  readSavedItem,
  readStoredRequirements,
  readSummary,
  storeList,
  storeRequirements,
  type AdvancementSummary,
  type StoredRequirements,
} from '../advancements/stored-records';
import type { RequirementNode, RequirementRecord, RequirementUpdateItem, SourceRecord } from '../advancements/types';
import {
  cleanRanksResponse,
  cleanUserRanksResponse,
  transformRanksRequirements,
  transformUserRanksRequirements,
} from './transforms';
import type { RankEntry } from './types';

type Id = number | string;

const keys = { list: StorageKey.ranks.key, requirements: StorageKey.ranksRequirements.key };

/** Tells a refused request from an answer that could not be used. */
const request = async <Body>(answer: Promise<Body>, message: string): Promise<Body> => {
  try {
    return await answer;
  } catch (apiError) {
    throw { message, apiError };
  }
};

const keep = <Result>(work: () => Result, message: string): Result => {
  try {
    return work();
  } catch (saveError) {
    throw { message, saveError };
  }
};

export interface UserRanksRecord {
  ranks: SourceRecord[];
  requirements?: StoredRequirements;
}

/** The built-in catalogue; it needs no network. */
export const getRanks = async (): Promise<SourceRecord[]> => {
  try {
    return cleanRanksResponse(getRanksCatalogue());
  } catch (error) {
    throw { message: 'getRanksFailed', error };
  }
};

export const getUserRanks = async (userId: Id, apiType: string): Promise<UserRanksRecord> => {
  const { program } = await request(fetchUserRanks(userId, apiType), 'getUserRanksFailed');
  const requirements = await readStoredRequirements(keys, userId).catch(() => undefined);
  return keep(() => {
    const ranks = cleanUserRanksResponse(program ?? []);
    void storeList(keys, userId, ranks);
    return { ranks, requirements };
  }, 'saveUserRanksFailed');
};

export const loadUserRanks = async (userId: Id): Promise<UserRanksRecord> => {
  const stored = readStoredRequirements(keys, userId).catch(() => undefined);
  try {
    return { ranks: await loadStoredList(keys, userId), requirements: await stored };
  } catch (loadError) {
    throw { message: 'loadUserRanksError', loadError };
  }
};

export const getRankRequirements = async (rankId: Id, apiType: string): Promise<RequirementRecord[]> => {
  const body = await request(fetchRankRequirements(rankId, apiType), 'getRequirementsFailed');
  return keep(() => {
    const requirements = transformRanksRequirements((body.requirements ?? []) as RequirementRecord[]);
    void storeRequirements(keys, 'all', rankId, requirements);
    return requirements;
  }, 'saveRankRequirementsFailed');
};

export const getUserRankRequirements = async (
  userId: Id,
  rankId: Id,
  apiType: string,
): Promise<{ requirements: RequirementRecord[]; rank: AdvancementSummary }> => {
  const body = await request(fetchUserRankRequirements(userId, rankId, apiType), 'getRequirementsFailed');
  return keep(() => {
    const requirements = transformUserRanksRequirements((body.requirements ?? []) as RequirementRecord[]);
    const { percentCompleted, dateCompleted, dateAwarded, status } = body;
    const rank = readSummary({ percentCompleted, dateCompleted, dateAwarded, status });
    void storeRequirements(keys, userId, rankId, requirements);
    void patchStoredList(keys, userId, rankId, rank);
    return { requirements, rank };
  }, 'saveUserRankRequirementsFailed');
};

export interface RankSubmission {
  rankId: Id;
  userId: Id;
  items: readonly RequirementUpdateItem[];
  /** The rank's requirements after the change. */
  tree: RequirementNode[];
  /** Where the rank stands after the change, for when no service says so. */
  localItem: object;
  apiType: string;
  online: boolean;
  organizationGuid?: string | null;
}

export const setUserRankRequirement = async (submission: RankSubmission): Promise<AdvancementSummary> => {
  const { rankId, userId, items, tree, localItem, apiType, online, organizationGuid } = submission;
  const update = { kind: 'ranks', advancementId: rankId, userId, requirements: items, organizationGuid, apiType, online } as const;
  const answer = await request(postRequirementUpdates(update), 'setUserRankRequirementsFailed');
  const item = readSavedItem(answer ?? localItem);
  const written = Promise.all([patchStoredList(keys, userId, rankId, item), storeRequirements(keys, userId, rankId, tree)]);
  // The screen now says that the change is safe on the device, and the user may close the application.
  if (!online) await written;
  return item;
};

/** HTTP/2 and some platforms give no status text. */
const isConflict = (error: unknown): boolean =>
  isApiError(error) && (error.response?.status === 409 || error.response?.statusText === 'Conflict');

export const addRankToUserRecord = async (userId: Id, rank: RankEntry, apiType: string, online: boolean): Promise<void> => {
  try {
    await postUserRank(userId, rank.id, apiType, online);
  } catch (apiError) {
    throw { message: isConflict(apiError) ? 'rankAlreadyAdded' : 'startRankFailed', apiError };
  }
  void addToStoredList(keys, userId, rank);
};
