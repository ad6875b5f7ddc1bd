import { defaultRankRequirements, ranksCatalogue } from 'catalogue/index';
import type { RankRecord, RankRequirementRecord } from 'catalogue/index';
import { camelCase } from 'kit/utils/text';
import { listUnder, recordIndex } from './record-index';

export const getRanks = (): readonly RankRecord[] => ranksCatalogue();

export const findRank = recordIndex(getRanks, (rank) => rank.id, 'first');

/** All versions of a rank have the requirements of the current one. */
export const getDefaultRankRequirements = (rankId: unknown): readonly RankRequirementRecord[] =>
  listUnder(defaultRankRequirements(), rankId);

/** The key of this rank's den, by which the junior programme groups its advancements. */
export const getDenKey = (rankId: number): string => {
  const rank = findRank(rankId);
  if (!rank) throw new Error(`No rank ${rankId} in the catalogue`);
  return camelCase(rank.name);
};
