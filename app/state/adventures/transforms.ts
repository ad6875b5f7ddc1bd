/*
 * Reduces adventure records to known fields and gives requirements the names and statuses that the
 * rest of the state uses. Adventures keep just the listed fields they have, while requirements get
 * every listed field, with null for a missing one. The scout's requirements pass through two
 * steps: first their fields are renamed, then a status is worked out from the resulting flags.
 */
import { isPropNotEmpty } from 'app/utils/records';
import { parseBool } from 'kit/utils/text';
import { states } from '../advancements/requirement-states';
import type { RequirementRecord, SourceRecord } from '../advancements/types';

/**
 * A field that isn't listed here is dropped, so a new one from the catalogue has to be added to
 * reach the state.
 */
const ADVENTURE_FIELDS = [
  'id',
  'name',
  'rank',
  'imageUrl100',
  'imageUrl200',
  'required',
  'expiryDt',
  'version',
  'versionId',
  'adventureId',
  'adventureName',
  'isRequired',
  'shortName',
  'sortOrder',
  'rankId',
];

/** `id` is missing because a scout's adventure is identified by its `adventureId`. */
const USER_ADVENTURE_FIELDS = [
  'name',
  'adventureId',
  'adventureName',
  'imageUrl100',
  'imageUrl200',
  'status',
  'version',
  'versionId',
  'dateCompleted',
  'percentCompleted',
  'leaderApprovedDate',
  'markedCompletedDate',
  'required',
  'isRequired',
  'shortName',
  'sortOrder',
  'awardedDate',
  'rank',
  'rankId',
];

const REQUIREMENT_FIELDS = ['childrenRequired', 'listNumber', 'shortName', 'sortOrder', 'required', 'footer', 'number', 'name', 'id'];

/**
 * The id, name, number and flags are missing because the service calls them differently. They're
 * set one by one in transformUserAdventureRequirements.
 */
const USER_REQUIREMENT_FIELDS = [
  'markedCompletedUserId',
  'leaderApprovedUserId',
  'markedCompletedDate',
  'parentRequirementId',
  'leaderApprovedDate',
  'percentCompleted',
  'childrenRequired',
  'dateCompleted',
  'footerContent',
  'listNumber',
  'shortName',
  'sortOrder',
  'status',
];

/**
 * A field that is present with null stays, while an absent one gets no key. From { name: 'A',
 * version: null, extra: 1 } with name, version and rank listed, name and version remain. Code that
 * spreads the result over another record then doesn't overwrite values that weren't sent.
 */
const pickPresent = (source: object, fields: readonly string[]): SourceRecord =>
  Object.fromEntries(fields.filter((field) => field in source).map((field) => [field, (source as SourceRecord)[field]]));

/**
 * Just null and undefined become null. Values such as 0, false and empty text are kept.
 */
const pickAll = (source: object, fields: readonly string[]): SourceRecord =>
  Object.fromEntries(fields.map((field) => [field, (source as SourceRecord)[field] ?? null]));

export const cleanAdventuresResponse = (adventures: readonly object[] = []): SourceRecord[] =>
  adventures.map((adventure) => pickPresent(adventure, ADVENTURE_FIELDS));

/**
 * Also builds the new record for a scout's first tick, from a catalogue entry. The default applies
 * to undefined, not to null.
 */
export const cleanUserAdventuresResponse = (adventures: readonly object[] = []): SourceRecord[] =>
  adventures.map((adventure) => pickPresent(adventure, USER_ADVENTURE_FIELDS));

export const transformAdventureRequirements = (requirements: readonly RequirementRecord[] = []): RequirementRecord[] =>
  requirements.map((requirement) => pickAll(requirement, REQUIREMENT_FIELDS));

/**
 * All fields are optional because the cast below checks nothing about the answer.
 */
interface ServiceRequirement {
  requirementId?: number;
  requirementName?: string;
  requirementNumber?: string;
  isOptional?: boolean;
  isCompleted?: boolean;
  isRequired?: boolean;
  isStarted?: boolean;
}

/** This service has its own names for fields that all other services call the same. */
export const transformUserAdventureRequirements = (requirements: readonly object[] = []): RequirementRecord[] =>
  requirements.map((requirement) => {
    // The id and name have no fallback and stay undefined if they're absent, whereas the number
    // becomes null and the flags become false.
    const source = requirement as ServiceRequirement;
    return {
      ...pickAll(source, USER_REQUIREMENT_FIELDS),
      id: source.requirementId,
      name: source.requirementName,
      number: source.requirementNumber ?? null,
      optional: source.isOptional ?? false,
      completed: source.isCompleted ?? false,
      required: source.isRequired ?? false,
      started: source.isStarted ?? false,
    };
  });

/**
 * The first match wins, so the checks run from the furthest state to the earliest. A requirement
 * with a leader's approval counts as approved even if `completed` is false, and one that is both
 * started and completed counts as completed.
 */
const readStatus = (requirement: RequirementRecord): string => {
  if (isPropNotEmpty(requirement, 'leaderApprovedUserId')) return states.approved;
  if (parseBool(requirement.completed)) return states.submit;
  return parseBool(requirement.started) ? states.check : states.initial;
};

/**
 * Replaces the status copied from the service, if there was one. The requirements passed in stay
 * unchanged, as each result is a new object.
 */
export const addAdventureRequirementsStatus = (requirements: readonly RequirementRecord[] = []): RequirementRecord[] =>
  requirements.map((requirement) => ({ ...requirement, status: readStatus(requirement) }));

/** Groups the adventures by category, in the order in which the categories first appear. */
export const groupAdventuresByCategory = <Adventure extends { category?: string }>(
  adventures: readonly Adventure[],
): Record<string, Adventure[]> => {
  const groups: Record<string, Adventure[]> = {};
  // Adventures without a category share the empty key. The categories elective, required, elective
  // give two groups, with elective first and holding two adventures.
  for (const adventure of adventures) (groups[adventure.category ?? ''] ??= []).push(adventure);
  return groups;
};
