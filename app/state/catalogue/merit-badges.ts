/*
 * Reads the merit badges and their default requirements from the catalogue. The badge look-up
 * depends on the id's type, whereas requirements are found by number or text, and an unknown id
 * gives an empty list.
 */
import { defaultMeritBadgeRequirements, meritBadgesCatalogue } from 'catalogue/index';
import type { MeritBadgeRecord, MeritBadgeRequirementRecord } from 'catalogue/index';
import { listUnder, recordIndex } from './record-index';

export const getMeritBadges = (): readonly MeritBadgeRecord[] => meritBadgesCatalogue();

/** The catalogue's merit badge ids are texts: "20" finds the badge, 20 doesn't. */
export const findMeritBadge = recordIndex(getMeritBadges, (badge) => badge.id, 'first');

export const getDefaultMeritBadgeRequirements = (badgeId: unknown): readonly MeritBadgeRequirementRecord[] =>
  listUnder(defaultMeritBadgeRequirements(), badgeId);
