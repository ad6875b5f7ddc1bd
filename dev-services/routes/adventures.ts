/*
 * Shows a scout's adventures and their requirements by joining the fixed catalogue with the
 * scout's own record, and saves ticked requirements. The catalogue supplies names, order and
 * pictures, while the record supplies dates and progress. Reading works without a stored record by
 * using a fresh one that is not kept; saving is what puts a record into the state. The list entry
 * is exported, because ranks show their adventures in the same shape.
 */
import { adventuresCatalogue, ranksCatalogue } from 'catalogue/index';

import { definitionsOf, requirementRecords } from '../advancement/definitions';
import { newRecord, progressOf, summaryOf, untouched, type AdvancementRecord } from '../advancement/record';
import { asNumber } from '../http/fields';
import { route } from '../http/router';
import { refuse } from '../http/service-error';
import { advancementsOf, saveRequirements, servedPicture, versionOf } from '../state/advancements';
import { findCharge } from '../state/people';

/** A scout's adventure, as shown in the list and in the ranks that require it. */
export const listedAdventure = (record: AdvancementRecord, origin: string) => {
  // If the catalogue holds several entries with the same id, the last one counts. A record whose
  // id is not in the catalogue is refused with 404, which also ends a request for the whole list.
  const adventure = adventuresCatalogue().findLast(({ id }) => id === record.id) ?? refuse(404, 'There is no such adventure');
  // Status, percentage and completion date are computed from the record. Several values go out
  // under two keys, such as required and isRequired, so a change to one belongs in both. The
  // rank's name comes from the rank catalogue, with the adventure's own text as the fallback.
  const { status, percentCompleted, dateCompleted } = summaryOf('adventures', record);
  return {
    adventureId: adventure.id,
    adventureName: adventure.name,
    name: adventure.name,
    rankId: adventure.rankId,
    rank: ranksCatalogue().find(({ id }) => id === adventure.rankId)?.name ?? adventure.rank,
    version: record.version,
    versionId: record.versionId,
    required: adventure.required,
    isRequired: adventure.required,
    sortOrder: adventure.sortOrder,
    status,
    percentCompleted,
    dateCompleted,
    awardedDate: record.dateAwarded,
    dateAwarded: record.dateAwarded,
    leaderApprovedDate: record.leaderApprovedDate,
    markedCompletedDate: dateCompleted,
    imageUrl100: servedPicture(adventure.imageUrl100, origin),
    imageUrl200: servedPicture(adventure.imageUrl200, origin),
  };
};

export const adventureRoutes = [
  route('GET', '/esb/advancements/v2/youth/:userId/adventures', ({ state, member, params, origin }) =>
    Object.values(advancementsOf(state, findCharge(state, member, params.userId)).adventures).map((record) =>
      listedAdventure(record, origin),
    ),
  ),

  route('GET', '/esb/advancements/adventures/:adventureId/requirements', ({ params }) => {
    const adventureId = asNumber(params.adventureId);
    versionOf('adventures', adventureId);
    // Only nameShort is renamed, and the other fields pass through unchanged. It is taken out of
    // the rest, so the answer doesn't carry it under both names.
    return {
      requirements: requirementRecords('adventures', adventureId).map(({ nameShort, ...requirement }) => ({
        ...requirement,
        shortName: nameShort ?? '',
      })),
    };
  }),

  route('GET', '/esb/advancements/v2/youth/:userId/adventures/:adventureId/requirements', ({ state, member, params }) => {
    const youth = findCharge(state, member, params.userId);
    const adventureId = asNumber(params.adventureId);
    // A scout who hasn't begun the adventure gets a temporary record, so the answer has the full
    // list of requirements instead of a 404. It is not assigned to the scout, so looking at an
    // adventure doesn't start it.
    const record = advancementsOf(state, youth).adventures[adventureId] ?? newRecord(adventureId, versionOf('adventures', adventureId));
    // Progress is worked out from the definitions together with the ticks, and is looked up by
    // requirement id below.
    const progress = progressOf(definitionsOf('adventures', adventureId), record.requirements);
    const { status, percentCompleted, dateCompleted } = summaryOf('adventures', record);
    // Empty dates are sent as null here and in the requirements below, unlike in the list of
    // adventures, which passes them on as they are.
    return {
      status,
      percentCompleted,
      dateCompleted: dateCompleted || null,
      dateAwarded: record.dateAwarded || null,
      requirements: requirementRecords('adventures', adventureId).map((requirement) => {
        // A requirement without progress falls back to the shared untouched entry, so each one in
        // the catalogue appears in the answer.
        const own = progress.get(requirement.id) ?? untouched;
        // A single requirement is all or nothing: its percentage is 1 when completed and 0
        // otherwise, even if it has been started. Completed is tested first, so a requirement with
        // both flags reads 'Completed'.
        return {
          requirementId: requirement.id,
          requirementName: requirement.name,
          requirementNumber: requirement.number,
          listNumber: requirement.listNumber,
          shortName: requirement.nameShort ?? '',
          sortOrder: requirement.sortOrder,
          parentRequirementId: requirement.parentRequirementId,
          childrenRequired: requirement.childrenRequired,
          isRequired: requirement.required,
          isOptional: !requirement.required,
          isCompleted: own.completed,
          isStarted: own.started,
          status: own.completed ? 'Completed' : own.started ? 'Started' : 'Not Started',
          percentCompleted: own.completed ? 1 : 0,
          dateStarted: own.dateStarted || null,
          dateCompleted: own.dateCompleted || null,
          markedCompletedDate: own.dateCompleted || null,
          markedCompletedUserId: own.markedUserId,
          leaderApprovedDate: own.leaderApprovedDate || null,
          leaderApprovedUserId: own.leaderApprovedUserId,
          footerContent: requirement.footer,
        };
      }),
    };
  }),

  route('POST', '/esb/advancements/v2/youth/adventures/:adventureId/requirements', (call) => {
    const adventureId = asNumber(call.params.adventureId);
    // Looked up once, before anything is saved, and used twice: for a record that has to be
    // created and for the versionId added to each answer. An existing record is kept as it is,
    // because the assignment below only fills a gap.
    const version = versionOf('adventures', adventureId);
    // Ticking the first requirement adds the adventure to the scout's record.
    return saveRequirements(
      call,
      'adventures',
      adventureId,
      ({ adventures }) => (adventures[adventureId] ??= newRecord(adventureId, version)),
    ).map((answer) => ({ ...answer, adventureId, versionId: version.versionId }));
  }),
];
