/*
 * Serves the ranks of scouts: the list grouped by program, requirements with progress and linked
 * adventures, saving requirements, and adding a rank. Stored records supply the state of a rank,
 * and the catalogue supplies its name, level and program. A scout's ranks and adventures sit in
 * one advancements object; the requirements route reads both, and adding a rank passes the whole
 * object on so that adventures can be credited.
 */
import { ranksCatalogue } from 'catalogue/index';

import { definitionsOf, requirementRecords } from '../advancement/definitions';
import { asksForElective, creditAdventures, electivesOf } from '../advancement/rank-adventures';
import { newRecord, progressOf, summaryOf, untouched, type AdvancementRecord } from '../advancement/record';
import { asNumber } from '../http/fields';
import { bodyOf, route } from '../http/router';
import { refuse } from '../http/service-error';
import { advancementsOf, flagText, saveRequirements, versionOf } from '../state/advancements';
import { findCharge } from '../state/people';
import { listedAdventure } from './adventures';

/**
 * Keeps the program beside the rank instead of inside it, because the list route groups by program
 * and sends only the rank within each group.
 */
const listed = (record: AdvancementRecord) => {
  const { name, level, programId, program } = ranksCatalogue().find(({ id }) => id === record.id) ?? refuse(404, 'There is no such rank');
  const { status, percentCompleted, dateCompleted } = summaryOf('ranks', record);
  return {
    programId,
    program,
    rank: {
      id: record.id,
      name,
      level,
      version: record.version,
      versionId: record.versionId,
      status,
      percentCompleted,
      dateEarned: dateCompleted,
      awarded: record.isAwarded,
      awardedDate: record.dateAwarded,
      awardedUserId: record.awardedUserId,
      leaderApprovedDate: record.leaderApprovedDate,
      leaderApprovedUserId: record.leaderApprovedUserId,
      markedCompletedDate: dateCompleted,
      markedCompletedUserId: null,
    },
  };
};

export const rankRoutes = [
  route('GET', '/esb/advancements/v2/youth/:userId/ranks', ({ state, member, params }) => {
    const youth = findCharge(state, member, params.userId);
    // A map keeps insertion order, so programs appear in the order of their first rank. Two ranks
    // of program 1 and one of program 2 give two groups, holding two ranks and one.
    const groups = new Map<number, { programId: number; program: string; ranks: unknown[] }>();
    for (const { programId, program, rank } of Object.values(advancementsOf(state, youth).ranks).map(listed)) {
      // An existing group is reused and its array extended; setting it again below changes
      // nothing, while a new group gets stored that way.
      const group = groups.get(programId) ?? { programId, program, ranks: [] };
      group.ranks.push(rank);
      groups.set(programId, group);
    }
    return { program: [...groups.values()] };
  }),

  route('GET', '/esb/advancements/v2/ranks/:rankId/requirements', ({ params }) => {
    versionOf('ranks', asNumber(params.rankId));
    return {
      requirements: requirementRecords('ranks', asNumber(params.rankId)).map((record) => ({
        ...record,
        id: Number(record.id),
        versionId: Number(record.versionId),
      })),
    };
  }),

  route('GET', '/esb/advancements/v2/youth/:userId/ranks/:rankId/requirements', ({ state, member, params, origin }) => {
    const youth = findCharge(state, member, params.userId);
    const { adventures, ranks } = advancementsOf(state, youth);
    const rankId = asNumber(params.rankId);
    // A rank the scout has not begun is shown from a new record that is not stored, so merely
    // looking at a rank does not add it to the scout.
    const record = ranks[rankId] ?? newRecord(rankId, versionOf('ranks', rankId));
    const progress = progressOf(definitionsOf('ranks', rankId), record.requirements);
    const electives = electivesOf(rankId);
    return {
      ...summaryOf('ranks', record),
      dateAwarded: record.dateAwarded,
      requirements: requirementRecords('ranks', rankId).map((requirement) => {
        // Requirement ids are converted to numbers to match the keys of the progress map.
        const own = progress.get(Number(requirement.id)) ?? untouched;
        // A requirement without a linked adventure yields a key such as 'undefined', which finds
        // nothing, and linkedAdventure becomes null. The same happens when the scout has no record
        // of the adventure.
        const adventure = adventures[String(requirement.linkedAdventureId)];
        // The version id comes from the scout's record and replaces the requirement's own. A
        // requirement counts as 0 or 1 with nothing between, so a started one still shows 0.
        // Electives are listed only where the requirement asks for one, and those not begun appear
        // as new records that are not stored.
        return {
          ...requirement,
          id: Number(requirement.id),
          versionId: record.versionId,
          status: own.completed ? 'Completed' : own.started ? 'Started' : 'Not Started',
          completed: flagText(own.completed),
          started: flagText(own.started),
          percentCompleted: own.completed ? 1 : 0,
          dateStarted: own.dateStarted,
          dateCompleted: own.dateCompleted,
          leaderApprovedDate: own.leaderApprovedDate,
          leaderApprovedUserId: own.leaderApprovedUserId ?? '',
          markedCompletedDate: own.dateCompleted,
          markedCompletedUserId: own.markedUserId ?? '',
          linkedAdventure: adventure ? { ...listedAdventure(adventure, origin), id: adventure.id } : null,
          linkedElectiveAdventures: asksForElective(requirement)
            ? electives.map((elective) => ({
                ...listedAdventure(adventures[elective.id] ?? newRecord(elective.id, elective), origin),
                id: elective.id,
              }))
            : [],
          linkedAward: null,
        };
      }),
    };
  }),

  route('POST', '/esb/advancements/v2/youth/ranks/:rankId/requirements', (call) => {
    const rankId = asNumber(call.params.rankId);
    // No scout is named in the path, so the callback finds the rank in whichever advancements it
    // is given.
    return saveRequirements(
      call,
      'ranks',
      rankId,
      ({ ranks }) => ranks[rankId] ?? refuse(404, 'The scout does not have this rank', 'C404'),
    );
  }),

  route('POST', '/esb/advancements/youth/:userId/ranks', (call) => {
    const youth = findCharge(call.state, call.member, call.params.userId);
    const rankId = asNumber(bodyOf(call).id);
    const advancements = advancementsOf(call.state, youth);
    // Without this check, adding a rank twice would replace the record and lose its progress.
    if (advancements.ranks[rankId]) refuse(409, 'The scout already has this rank');
    advancements.ranks[rankId] = newRecord(rankId, versionOf('ranks', rankId));
    // Has to follow the assignment, so that the advancements passed on already contain the new
    // rank.
    creditAdventures(advancements);
    return { id: rankId };
  }),
];
