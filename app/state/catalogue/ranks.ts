import { defaultRankRequirements, ranksCatalogue } from 'catalogue/index';
import type { RankRecord, RankRequirementRecord } from 'catalogue/index';
import { camelCase } from 'kit/utils/text';
import { listUnder, recordIndex } from './record-index';

export const getRanks = (): readonly RankRecord[] => ranksCatalogue();

export const findRank = recordIndex(getRanks, (rank) => rank.id, 'first');

/** Every version of a rank has the requirements of its current one. */
export const getDefaultRankRequirements = (rankId: unknown): readonly RankRequirementRecord[] =>
  listUnder(defaultRankRequirements(), rankId);

/** The key under which the junior programme groups what belongs to the den of this rank. */
export const getDenKey = (rankId: number): string => {
  const rank = findRank(rankId);
  if (!rank) throw new Error(`No rank ${rankId} in the catalogue`);
  return camelCase(rank.name);
};
