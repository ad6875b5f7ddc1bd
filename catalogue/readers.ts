/*
 * Gives typed access to the JSON tables of the catalogue, with one function per file. The types
 * are only asserted, so nothing here checks the data against them. The import is of types alone,
 * so loading this module reads no table.
 */
import type {
  AdventureRecord,
  AdventureRequirementRecord,
  AwardRecord,
  AwardRequirementRecord,
  ElectiveRecord,
  ElectiveRequirementRecord,
  MeritBadgeRecord,
  MeritBadgeRequirementRecord,
  RankRecord,
  RankRequirementRecord,
  RequirementTable,
} from './types';

/* Each table is evaluated on first use, not at startup, and then shared. */
export const ranksCatalogue = (): readonly RankRecord[] => require('./ranksCatalogue.json');

/**
 * An id without requirements gives undefined, so a lookup needs a fallback.
 */
export const defaultRankRequirements = (): RequirementTable<RankRequirementRecord> => require('./defaultRankRequirements.json');

/**
 * An id can occur in several rows, one per version, so a lookup by id must choose between them.
 */
export const adventuresCatalogue = (): readonly AdventureRecord[] => require('./adventuresCatalogue.json');

export const defaultAdventuresRequirements = (): RequirementTable<AdventureRequirementRecord> =>
  require('./defaultAdventuresRequirements.json');

export const meritBadgesCatalogue = (): readonly MeritBadgeRecord[] => require('./meritBadgesCatalogue.json');

export const defaultMeritBadgeRequirements = (): RequirementTable<MeritBadgeRequirementRecord> =>
  require('./defaultMeritBadgeRequirements.json');

export const awardsCatalogue = (): readonly AwardRecord[] => require('./awardsCatalogue.json');

export const defaultAwardRequirements = (): RequirementTable<AwardRequirementRecord> => require('./defaultAwardRequirements.json');

export const electivesCatalogue = (): readonly ElectiveRecord[] => require('./electivesCatalogue.json');

export const defaultElectiveRequirements = (): RequirementTable<ElectiveRequirementRecord> => require('./defaultElectiveRequirements.json');
