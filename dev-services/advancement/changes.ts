import { asFields, asFlag, asList, asNumber, asText, type Fields } from '../http/fields';
import { today } from '../seed/dates';
import { definitionsOf, type Kind } from './definitions';
import { summaryOf, untouched, type AdvancementRecord } from './record';

const dateOf = (value: unknown): string => asText(value).slice(0, 10);

/** The ids in the request that aren't requirements of this advancement. */
export const unknownRequirements = (kind: Kind, advancementId: number, requirements: unknown): Set<number> => {
  const known = new Set(definitionsOf(kind, advancementId).map(({ id }) => id));
  return new Set(
    asList(requirements)
      .map((change) => asNumber(asFields(change).id))
      .filter((id) => !known.has(id)),
  );
};

/** Records which requirements are completed. Ignores unknown requirements. */
export const changeRequirements = (kind: Kind, record: AdvancementRecord, requirements: unknown, markedUserId: number): void => {
  const unknown = unknownRequirements(kind, record.id, requirements);
  let isUndone = false;
  for (const change of asList(requirements).map(asFields)) {
    const id = asNumber(change.id);
    if (unknown.has(id)) continue;
    const completed = asFlag(change.completed);
    const dateCompleted = completed ? dateOf(change.dateCompleted) || today() : '';
    const started = completed || asFlag(change.started);
    isUndone ||= !completed && record.requirements[id]?.completed === true;
    record.requirements[id] = started
      ? {
          ...untouched,
          started,
          completed,
          dateStarted: dateOf(change.dateStarted) || dateCompleted || today(),
          dateCompleted,
          markedUserId,
          // A requirement that the badge's own counsellor ticks is approved as well.
          counselorUserId: completed && record.counselorUserId === markedUserId ? markedUserId : null,
        }
      : { ...untouched };
    record.isStarted = true;
    record.dateStarted ||= record.requirements[id].dateStarted;
    record.lastUpdated = today();
  }
  // If a completed requirement is undone, the advancement as a whole loses its completion, approval and award.
  if (isUndone) {
    Object.assign(record, {
      dateCompleted: '',
      leaderApprovedDate: '',
      leaderApprovedUserId: null,
      isAwarded: false,
      dateAwarded: '',
      awardedUserId: null,
    });
  }
};

/** Records a leader's approval or award for the whole advancement. Changes only the fields that were sent. */
export const approve = (record: AdvancementRecord, sent: Fields, leaderUserId: number): void => {
  const earned = sent.dateEarned !== undefined ? sent.dateEarned : sent.dateCompleted;
  if (earned !== undefined) record.dateCompleted = dateOf(earned);
  if (sent.leaderApprovedDate !== undefined) {
    record.leaderApprovedDate = dateOf(sent.leaderApprovedDate);
    record.leaderApprovedUserId = record.leaderApprovedDate ? asNumber(sent.leaderApprovedUserId) || leaderUserId : null;
  }
  if (sent.awarded !== undefined) {
    record.isAwarded = asFlag(sent.awarded);
    record.dateAwarded = record.isAwarded ? dateOf(sent.dateAwarded) || today() : '';
    record.awardedUserId = record.isAwarded ? leaderUserId : null;
  }
  record.isStarted = true;
  record.lastUpdated = today();
};

/** Removes the award. Also removes the approval if the new status is "Completed". */
export const unapprove = (kind: Kind, record: AdvancementRecord, newStatus: string): void => {
  record.dateCompleted = summaryOf(kind, record).dateCompleted || record.leaderApprovedDate || record.dateAwarded || today();
  Object.assign(record, { isAwarded: false, dateAwarded: '', awardedUserId: null });
  if (newStatus === 'Completed') Object.assign(record, { leaderApprovedDate: '', leaderApprovedUserId: null });
  else record.leaderApprovedDate ||= today();
  record.lastUpdated = today();
};
