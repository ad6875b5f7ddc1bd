/*
 * Gives each merit badge requirement a single status drawn from its approval and progress fields,
 * and picks the newest version of a badge from a list. The records and lists passed in stay
 * unchanged.
 */
import { isPropNotEmpty } from 'app/utils/records';
import { parseBool } from 'kit/utils/text';
import { states } from '../advancements/requirement-states';
import type { AdvancementId, RequirementRecord } from '../advancements/types';

const readStatus = (requirement: RequirementRecord): RequirementRecord['status'] => {
  // The first match wins, so a leader's approval hides a counselor's, and either hides the
  // completed and started flags.
  if (isPropNotEmpty(requirement, 'leaderApprovedUserId')) return states.approved;
  if (isPropNotEmpty(requirement, 'counselorApproveUserId')) return states.counselorApproved;
  if (parseBool(requirement.completed)) return states.submit;
  return parseBool(requirement.started) ? states.check : requirement.status;
};

export const addMeritBadgeRequirementsStatus = (requirements: readonly RequirementRecord[] = []): RequirementRecord[] =>
  requirements.map((requirement) => ({ ...requirement, status: readStatus(requirement) }));

/** The version for scouts who start the badge today. The catalogue's versions can be in any order. */
export const findCurrentVersionId = (versions: unknown): number | undefined => {
  const known = (versions ?? []) as readonly { versionId: AdvancementId; version: AdvancementId }[];
  // Compares as numbers, so version '10' is newer than '9'. An empty list gives undefined.
  const newest = known.toSorted((one, other) => Number(other.version) - Number(one.version))[0];
  return newest && Number(newest.versionId);
};
