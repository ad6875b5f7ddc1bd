import { defaultMeritBadgeRequirements, meritBadgesCatalogue } from 'catalogue/index';
import type { MeritBadgeRecord, MeritBadgeRequirementRecord } from 'catalogue/index';
import { listUnder, recordIndex } from './record-index';

export const getMeritBadges = (): readonly MeritBadgeRecord[] => meritBadgesCatalogue();

/** Merit badge ids of the catalogue are texts: "20" is found, 20 is not. */
export const findMeritBadge = recordIndex(getMeritBadges, (badge) => badge.id, 'first');

export const getDefaultMeritBadgeRequirements = (badgeId: unknown): readonly MeritBadgeRequirementRecord[] =>
  listUnder(defaultMeritBadgeRequirements(), badgeId);
