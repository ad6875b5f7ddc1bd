/*
 * Answers requests about the awards of a youth: which ones there are, how far their requirements
 * are, and changes to both. Handlers find the youth with findCharge, take the awards from
 * advancementsOf and change those records in place, so later requests see the result. The records
 * are keyed by userAwardId, while record.id holds the catalogue id of the award, and the two must
 * not be mixed up. Status and percentage are not read from the record but worked out by summaryOf
 * for each response, after the changes have been made.
 */
import { awardsCatalogue } from 'catalogue/index';

import { changeRequirements, unknownRequirements } from '../advancement/changes';
import { definitionsOf, requirementRecords } from '../advancement/definitions';
import { newRecord, progressOf, summaryOf, untouched, type AdvancementRecord, type RequirementProgress } from '../advancement/record';
import { asFields, asList, asNumber, asText, listOf } from '../http/fields';
import { bodyOf, route } from '../http/router';
import { refuse } from '../http/service-error';
import { today } from '../seed/dates';
import { advancementsOf, flagText, servedPicture, versionOf } from '../state/advancements';
import { findCharge } from '../state/people';
import { newId } from '../state/service-state';

/**
 * Joins a stored record with its catalogue entry: names, rank and picture come from the catalogue,
 * the dates from the record or its summary. One record whose award is not in the catalogue makes
 * the whole list fail with 404.
 */
const listed = (record: AdvancementRecord, origin: string) => {
  const award = awardsCatalogue().find(({ id }) => Number(id) === record.id) ?? refuse(404, 'There is no such award');
  const { status, percentCompleted, dateCompleted } = summaryOf('awards', record);
  return {
    userAwardId: record.userAwardId,
    awardId: record.id,
    name: award.name,
    category: award.category,
    program: award.program,
    rank: award.rank,
    status,
    percentCompleted,
    dateStarted: record.dateStarted,
    dateEarned: dateCompleted,
    awarded: record.isAwarded,
    awardedDate: record.dateAwarded,
    leaderApprovedDate: record.leaderApprovedDate,
    adultAward: award.adultAward,
    expiredDate: award.expiredDate,
    imageUrl100: servedPicture(award.imageUrl100, origin),
  };
};

/**
 * Serves both views of an award. Without a progress map the result describes the bare award, with
 * one it shows the state of a youth, in the same shape.
 */
const requirementsOf = (awardId: number, progress?: ReadonlyMap<number, Readonly<RequirementProgress>>) =>
  requirementRecords('awards', awardId).map((requirement) => {
    // The map is keyed by number, so the catalogue id is converted first. Completed is tested
    // before started below, because a requirement can carry both flags and must then read as
    // Completed.
    const own = progress?.get(Number(requirement.id)) ?? untouched;
    return {
      ...requirement,
      linkedAwardId: '',
      status: own.completed ? 'Completed' : own.started ? 'Started' : 'Not Started',
      completed: flagText(own.completed),
      started: flagText(own.started),
      dateStarted: own.dateStarted,
      dateCompleted: own.dateCompleted,
      dateEarned: own.dateCompleted,
      leaderApprovedDate: own.leaderApprovedDate,
    };
  });

export const awardRoutes = [
  route('GET', '/esb/advancements/v2/youth/:userId/awards', ({ state, member, params, origin }) => {
    const awards = Object.values(advancementsOf(state, findCharge(state, member, params.userId)).awards);
    // A youth without awards gets a 404 rather than an empty list.
    return awards.length > 0 ? awards.map((record) => listed(record, origin)) : refuse(404, 'No user awards found');
  }),

  route('GET', '/esb/advancements/awards/:awardId/requirements', ({ params }) => {
    versionOf('awards', asNumber(params.awardId));
    return { requirements: requirementsOf(asNumber(params.awardId)) };
  }),

  route('GET', '/esb/advancements/v2/youth/:userId/awards/:awardId/:userAwardId/requirements', ({ state, member, params }) => {
    const awardId = asNumber(params.awardId);
    const record = advancementsOf(state, findCharge(state, member, params.userId)).awards[params.userAwardId];
    // A missing record gives undefined here, which never equals the number, so this one test
    // refuses both an unknown userAwardId and one that belongs to a different award.
    if (record?.id !== awardId) return refuse(404, 'The scout does not have this award');
    const { status, percentCompleted, dateCompleted } = summaryOf('awards', record);
    return {
      percentCompleted,
      dateEarned: dateCompleted,
      awardedDate: record.dateAwarded,
      status,
      requirements: requirementsOf(awardId, progressOf(definitionsOf('awards', awardId), record.requirements)),
    };
  }),

  route('POST', '/esb/advancements/v2/youth/awards/:awardId/requirements', ({ state, member, params, body }) => {
    const awardId = asNumber(params.awardId);
    const version = versionOf('awards', awardId);
    return listOf(body).map((change) => {
      const { awards } = advancementsOf(state, findCharge(state, member, change.userId));
      // An existing record is addressed by its userAwardId. When none is sent, or it converts to
      // 0, a new id is taken and a new record follows below.
      const userAwardId = asNumber(change.userAwardId) || newId(state);
      // Must come before the record is created: otherwise an id that was sent but is not known
      // would quietly become a new record under that id.
      if (change.userAwardId && awards[userAwardId]?.id !== awardId) refuse(404, 'The scout does not have this award');
      const record = (awards[userAwardId] ??= newRecord(awardId, version, { userAwardId }));
      // Unknown requirements do not stop the request. They are gathered here and reported one by
      // one as Failed, while the others read Success.
      const unknown = unknownRequirements('awards', awardId, change.requirements);
      changeRequirements('awards', record, change.requirements, member.userId);
      // Read after changeRequirements, so the response carries the new status and percentage.
      const { status, percentCompleted } = summaryOf('awards', record);
      return {
        userAwardId,
        status,
        percentCompleted,
        requirements: asList(change.requirements)
          .map(asFields)
          .map(({ id }) => ({ id: asNumber(id), status: unknown.has(asNumber(id)) ? 'Failed' : 'Success' })),
      };
    });
  }),

  route('POST', '/esb/advancements/youth/:userId/awards', (call) => {
    const body = bodyOf(call);
    const awardId = asNumber(body.id);
    const { awards } = advancementsOf(call.state, findCharge(call.state, call.member, call.params.userId));
    // Compares catalogue ids, since the keys are userAwardIds and would not reveal that the award
    // is already there. It runs before an id is taken or a record is stored.
    if (Object.values(awards).some(({ id }) => id === awardId)) refuse(409, 'The scout already has this award');
    const userAwardId = newId(call.state);
    // A sent start date keeps its first ten characters, so 2024-05-01T08:00 is stored as
    // 2024-05-01. An empty one becomes today.
    awards[userAwardId] = newRecord(awardId, versionOf('awards', awardId), {
      userAwardId,
      isStarted: true,
      dateStarted: asText(body.dateStarted).slice(0, 10) || today(),
      lastUpdated: today(),
    });
    return {};
  }),

  route('POST', '/esb/advancements/youth/awards/:awardId/requirements', (call) => {
    const awardId = asNumber(call.params.awardId);
    const version = versionOf('awards', awardId);
    // Each entry of the approval list starts a new award record for its own youth, dated today,
    // and then fills in the approved requirements.
    const made = asList(bodyOf(call).approvalList)
      .map(asFields)
      .map(({ userId, approvedRequirements }) => {
        const { awards } = advancementsOf(call.state, findCharge(call.state, call.member, userId));
        const userAwardId = newId(call.state);
        const record = (awards[userAwardId] = newRecord(awardId, version, { userAwardId, isStarted: true, dateStarted: today() }));
        // The default stands before the spread, so what was sent wins: { id: 5 } counts as
        // completed, while { id: 5, completed: false } stays not completed. The caller's id is
        // passed along with the changes.
        changeRequirements(
          'awards',
          record,
          asList(approvedRequirements).map((sent) => ({ completed: true, ...asFields(sent) })),
          call.member.userId,
        );
        return `UserAward Id :${userAwardId} created`;
      });
    return { Status: 'Success', Details: made };
  }),
];
