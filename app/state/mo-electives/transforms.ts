/*
 * Converts MO elective records between the service's shape and the shape kept in state. Incoming
 * records are cut down to known fields, and a status is derived from their dates. Outgoing changes
 * become a flat list of updates, while `applyElectiveChanges` makes the same changes in the local
 * requirements, so that state can be updated without another read. The functions return new arrays
 * and leave their input as it was.
 */
import type { ElectiveUpdate } from 'app/api/electives';
import { isTrue } from '../advancements/requirement-progress';
import { COMPLETED, LEADER_APPROVED, NOT_STARTED } from '../advancements/status';
import type { RequirementChanges, RequirementNode, SourceRecord } from '../advancements/types';

/**
 * Absent fields are left out rather than set to undefined, so spreading the result can't overwrite
 * a value with a gap. A field that is present with null is kept.
 */
const pick = (record: object, fields: readonly string[]): SourceRecord =>
  Object.fromEntries(fields.filter((field) => field in record).map((field) => [field, (record as SourceRecord)[field]]));

/** The service may send an elective more than once. The last one is the newest. */
export const cleanUserMoElectivesResponse = (records: readonly object[] = []): SourceRecord[] => {
  const kept = new Map<string, SourceRecord>();
  // Walks a reversed copy, because `reverse` works in place and would reorder the caller's array.
  // For A, B, A the walk is A, B, A again and yields A, B; for A, B, C it yields C, B, A.
  for (const record of [...records].reverse()) {
    const elective = pick(record, ['moElectiveId', 'moElectiveName']);
    const key = JSON.stringify([elective.moElectiveId, elective.moElectiveName]);
    if (!kept.has(key)) kept.set(key, elective);
  }
  return [...kept.values()];
};

export const cleanMoElectivesResponse = (records: readonly object[] = []): SourceRecord[] =>
  records.map((record) => pick(record, ['parentRequirementId', 'moElectiveId', 'moName']));

interface ServiceRequirement {
  moElectiveRequirementId?: number;
  moElectiveRequirementName?: string;
  moElectiveLevel?: number;
  moLevel?: number;
  leaderApprovedDate?: string | null;
  dateCompleted?: string | null;
  versionId?: number;
}

export const transformUserMoElectiveRequirements = (records: readonly object[] = []): RequirementNode[] =>
  records.map((record) => {
    const { moElectiveRequirementId, moElectiveRequirementName, moElectiveLevel, moLevel, leaderApprovedDate, dateCompleted, versionId } =
      record as ServiceRequirement;
    // An approval date outranks a completion date: with both set the status is LEADER_APPROVED,
    // with only `dateCompleted` it is COMPLETED.
    return {
      id: moElectiveRequirementId,
      name: moElectiveRequirementName,
      level: moElectiveLevel,
      moLevel: moLevel || moElectiveLevel,
      status: leaderApprovedDate ? LEADER_APPROVED : dateCompleted ? COMPLETED : NOT_STARTED,
      leaderApprovedDate,
      dateCompleted,
      versionId,
    };
  });

const CATALOGUE_FIELDS = [
  'parentRequirementId',
  'childrenRequired',
  'listNumber',
  'shortName',
  'sortOrder',
  'required',
  'footer',
  'number',
  'name',
];

export const transformMoElectiveRequirements = (records: readonly object[] = []): RequirementNode[] =>
  records.map((record) => {
    const { sortOrder, moLevel } = record as RequirementNode;
    // The id is the sort order, with null turned into undefined.
    return { id: sortOrder ?? undefined, level: moLevel, ...pick(record, CATALOGUE_FIELDS) };
  });

/** Unlike the other services, this one also expects the changes of parents. */
export const transformUserMoElectiveRequirementsForUpdate = (changes: Readonly<RequirementChanges>): ElectiveUpdate[] =>
  Object.values(changes).map(({ id, completed, dateCompleted }) => ({
    requirementId: id,
    dateCompleted: (isTrue(completed) && dateCompleted) || null,
  }));

/**
 * Changes are looked up by string key, so a numeric id 12 becomes "12". An id of 0 or an empty one
 * falls through to `moElectiveRequirementId`.
 */
const idOf = ({ id, moElectiveRequirementId }: RequirementNode): string => String(id || moElectiveRequirementId);

export const applyElectiveChanges = (requirements: readonly RequirementNode[], changes: Readonly<RequirementChanges>): RequirementNode[] =>
  requirements.map((requirement) => {
    const change = changes[idOf(requirement)];
    if (!change) return requirement;
    // Unticking also removes the leader's approval.
    return isTrue(change.completed)
      ? { ...requirement, status: COMPLETED, dateCompleted: change.dateCompleted ?? '' }
      : { ...requirement, status: NOT_STARTED, dateCompleted: '', leaderApprovedDate: null };
  });
