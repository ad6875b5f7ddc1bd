import { awardsCatalogue, defaultAwardRequirements } from 'catalogue/index';
import type { AwardRecord, AwardRequirementRecord } from 'catalogue/index';
import { listUnder, recordIndex } from './record-index';

export const getAwards = (): readonly AwardRecord[] => awardsCatalogue();

/** The catalogue's award ids are texts: "22" finds the award, 22 doesn't. */
export const findAward = recordIndex(getAwards, (award) => award.id, 'first');

/** The award that a requirement links to. */
export const findLinkedAward = recordIndex(getAwards, (award) => award.id, 'last');

export const getDefaultAwardRequirements = (awardId: unknown): readonly AwardRequirementRecord[] =>
  listUnder(defaultAwardRequirements(), awardId);
