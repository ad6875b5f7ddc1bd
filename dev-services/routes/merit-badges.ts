/*
 * Serves the merit badges of scouts: listing them, showing requirements with progress, saving
 * requirements, adding and removing a badge, and a help page for signed-in members. Routes with a
 * user id in the path pass it through findCharge first, and the person it returns selects the
 * advancement records, a map keyed by badge id. meritBadgeOf merges such a record with the
 * catalogue's fixed data and is exported for use elsewhere. Adding and deleting change the map in
 * place with no step that writes it back, so they rely on advancementsOf handing out the stored
 * object.
 */
import { meritBadgesCatalogue } from 'catalogue/index';

import { definitionsOf, requirementRecords } from '../advancement/definitions';
import { newRecord, progressOf, summaryOf, untouched, type AdvancementRecord } from '../advancement/record';
import { asNumber, asText } from '../http/fields';
import { bodyOf, escapeHtml, openRoute, page, route } from '../http/router';
import { refuse } from '../http/service-error';
import { today } from '../seed/dates';
import { advancementsOf, flagText, saveRequirements, servedPicture, versionOf } from '../state/advancements';
import { findCharge } from '../state/people';
import { pictureOf } from '../state/profile';
import type { ServiceState } from '../state/service-state';
import { memberOfSessionToken, validationCodeOf } from '../state/sessions';

/**
 * Gives null for a missing id, an unknown member and a deleted one alike, so the contact data of a
 * deleted counselor no longer appears on a badge.
 */
const counselorOf = (state: ServiceState, userId: number | null, origin: string) => {
  const counselor = userId === null ? undefined : state.members[userId];
  return counselor && !counselor.isDeleted
    ? {
        userId: counselor.userId,
        firstName: counselor.firstName,
        middleName: '',
        lastName: counselor.lastName,
        mobilePhone: counselor.mobilePhone,
        homePhone: counselor.homePhone,
        email: counselor.email,
        picture: pictureOf(counselor, origin),
      }
    : null;
};

/** A badge, as shown in the scout's list and in the application for the top rank. */
export const meritBadgeOf = (record: AdvancementRecord, origin = '') => {
  // Records hold numeric ids, so the catalogue id is converted before the strict comparison. A
  // record without a catalogue entry ends the call with 404, hence entries must stay as long as
  // records name them.
  const badge = meritBadgesCatalogue().find(({ id }) => Number(id) === record.id) ?? refuse(404, 'There is no such merit badge');
  // The percentage is a fraction: completed below is true at exactly 1, so 0.9 still counts as
  // unfinished.
  const { status, percentCompleted, dateCompleted } = summaryOf('meritBadges', record);
  return {
    id: record.id,
    name: badge.name,
    shortName: badge.shortName,
    versionId: record.versionId,
    zenithRequired: badge.zenithRequired === 'True',
    categoryId: badge.categoryId,
    category: badge.category,
    status,
    percentCompleted,
    awarded: record.isAwarded,
    completed: percentCompleted === 1,
    dateStarted: record.dateStarted,
    dateCompleted,
    dateEarned: dateCompleted,
    dateAwarded: record.dateAwarded,
    markedCompletedDate: dateCompleted,
    leaderApprovedDate: record.leaderApprovedDate,
    lastUpdated: record.lastUpdated,
    imageUrl100: servedPicture(badge.imageUrl100, origin),
    requirements: [],
  };
};

export const meritBadgeRoutes = [
  route('GET', '/esb/advancements/v2/youth/:userId/meritBadges', ({ state, member, params, origin }) =>
    Object.values(advancementsOf(state, findCharge(state, member, params.userId)).meritBadges).map((record) => {
      // The id in the answer comes from the resolved counselor, not from the record, so both
      // fields are null together. If the record names member 7 and 7 is deleted, neither the id
      // nor the user is sent.
      const assignedCounselorUser = counselorOf(state, record.counselorUserId, origin);
      return { ...meritBadgeOf(record, origin), assignedCounselorUserId: assignedCounselorUser?.userId ?? null, assignedCounselorUser };
    }),
  ),

  route('GET', '/esb/advancements/meritBadges/:badgeId/requirements', ({ params }) => {
    const badgeId = asNumber(params.badgeId);
    versionOf('meritBadges', badgeId);
    return {
      requirements: requirementRecords('meritBadges', badgeId).map((requirement) => ({ ...requirement, id: Number(requirement.id) })),
    };
  }),

  route('GET', '/esb/advancements/v2/youth/:userId/meritBadges/:badgeId/requirements', ({ state, member, params }) => {
    const badgeId = asNumber(params.badgeId);
    const record =
      advancementsOf(state, findCharge(state, member, params.userId)).meritBadges[badgeId] ??
      refuse(404, 'The scout does not have this merit badge', 'C404');
    // Progress is keyed by numeric requirement id, so the lookup below converts the id first. A
    // requirement without an entry falls back to untouched.
    const progress = progressOf(definitionsOf('meritBadges', badgeId), record.requirements);
    return {
      ...summaryOf('meritBadges', record),
      dateAwarded: record.dateAwarded,
      requirements: requirementRecords('meritBadges', badgeId).map((requirement) => {
        const own = progress.get(Number(requirement.id)) ?? untouched;
        // The spread comes first so that the numeric id replaces the requirement's own. Completed
        // is tested before started, so a requirement with both flags reads 'Completed'.
        return {
          ...requirement,
          id: Number(requirement.id),
          status: own.completed ? 'Completed' : own.started ? 'Started' : 'Not Started',
          completed: flagText(own.completed),
          started: flagText(own.started),
          dateStarted: own.dateStarted,
          dateCompleted: own.dateCompleted,
          leaderApprovedUserId: own.leaderApprovedUserId ?? '',
          counselorApproveUserId: own.counselorUserId ?? '',
        };
      }),
    };
  }),

  route('POST', '/esb/advancements/v2/youth/meritBadges/:badgeId/requirements', (call) => {
    const badgeId = asNumber(call.params.badgeId);
    // The path names no scout, so no record can be fetched here. The callback receives a scout's
    // advancements and picks this badge from them, or refuses.
    return saveRequirements(
      call,
      'meritBadges',
      badgeId,
      ({ meritBadges }) => meritBadges[badgeId] ?? refuse(404, 'The scout does not have this merit badge', 'C404'),
    );
  }),

  route('POST', '/esb/advancements/youth/:userId/meritBadges', (call) => {
    const body = bodyOf(call);
    const badgeId = asNumber(body.id);
    const { meritBadges } = advancementsOf(call.state, findCharge(call.state, call.member, call.params.userId));
    // Must precede the assignment, which would otherwise replace the existing record and its
    // progress with a new one.
    if (meritBadges[badgeId]) refuse(409, 'The scout already has this merit badge');
    // Only the first ten characters of the date are kept: '2024-03-05T10:00' becomes '2024-03-05'.
    // An empty date becomes today.
    meritBadges[badgeId] = newRecord(badgeId, versionOf('meritBadges', badgeId), {
      isStarted: true,
      dateStarted: asText(body.dateStarted).slice(0, 10) || today(),
      lastUpdated: today(),
    });
    return { id: badgeId };
  }),

  route('DELETE', '/esb/advancements/v2/youth/:userId/meritBadges/:badgeId', ({ state, member, params }) => {
    const { meritBadges } = advancementsOf(state, findCharge(state, member, params.userId));
    // Deleting an absent key raises no error in JavaScript, so without this check the caller would
    // be told 'success' for a badge the scout never had.
    if (!meritBadges[params.badgeId]) refuse(404, 'The scout does not have this merit badge', 'C404');
    delete meritBadges[params.badgeId];
    return { message: 'success' };
  }),

  openRoute('GET', '/helpfuls', ({ state, query }) => {
    const sessionToken = query.get('SessionToken') ?? '';
    // An open route gets no signed-in member here, so the query must prove the session: the token
    // has to belong to a member and the code has to be the one derived from that same token.
    if (!memberOfSessionToken(state, sessionToken) || query.get('ValidationCode') !== validationCodeOf(sessionToken)) {
      refuse(403, 'Please sign in again');
    }
    // The text comes straight from the query string and is placed in markup, so it has to be
    // escaped.
    return page('Helpful files', `<p>${escapeHtml(query.get('meritbadge') ?? '')}</p>`);
  }),
];
