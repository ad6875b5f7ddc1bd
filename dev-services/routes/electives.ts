/*
 * Records and shows the progress of a youth in electives. Progress is stored per requirement,
 * keyed by moElectiveRequirementId, and the elective itself has no record: an entry means that the
 * requirement is completed, and an elective counts as taken up once one of its requirements has an
 * entry. The catalogue supplies the link between an elective and its requirements. Saving and
 * withdrawing approval are exported as functions for use by other modules, while the routes here
 * only read.
 */
import { defaultElectiveRequirements, electivesCatalogue } from 'catalogue/index';

import { asFields, asList, asNumber, asText } from '../http/fields';
import { route, type MemberCall } from '../http/router';
import { refuse } from '../http/service-error';
import type { MemberAdvancements } from '../seed/advancements';
import { advancementsOf } from '../state/advancements';
import { findCharge } from '../state/people';

/**
 * Accepts the text of a path as well as a catalogue number, since the lists are looked up by text
 * keys.
 */
const requirementsOf = (electiveId: string | number) =>
  defaultElectiveRequirements()[String(electiveId)] ?? refuse(404, 'There is no such elective', 'C404');

/** Saves completion dates. An empty date undoes the requirement. */
export const recordElectives = ({ state, member, body }: MemberCall) => {
  for (const change of asList(body).map(asFields)) {
    const { electives } = advancementsOf(state, findCharge(state, member, change.userId));
    for (const sent of asList(change.moElectives).map(asFields)) {
      const id = asNumber(sent.requirementId);
      // A change names only the requirement and not its elective, so the lists of all electives
      // are searched.
      const isKnown = Object.values(defaultElectiveRequirements()).some((list) =>
        list?.some(({ moElectiveRequirementId }) => moElectiveRequirementId === id),
      );
      if (!isKnown) refuse(400, `Unknown requirement: ${id}`);
      const dateCompleted = asText(sent.dateCompleted).slice(0, 10);
      // Saving a date replaces the whole entry, so an approval given earlier is cleared too. A
      // sent 2024-03-09T10:00 has been cut to 2024-03-09 by now.
      if (dateCompleted) electives[id] = { dateCompleted, leaderApprovedDate: '' };
      else delete electives[id];
    }
  }
  return {};
};

/** Removes the leader's approval of an elective. Its requirements stay completed. */
export const unapproveElective = ({ electives }: MemberAdvancements, electiveId: number): void => {
  // Requirements without an entry are skipped and none is created for them, because the mere
  // presence of an entry would make them count as completed.
  for (const { moElectiveRequirementId } of requirementsOf(electiveId)) {
    const own = electives[moElectiveRequirementId];
    if (own) own.leaderApprovedDate = '';
  }
};

export const electiveRoutes = [
  route('GET', '/esb/advancements/youth/:userId/moElectives', ({ state, member, params }) => {
    const { electives } = advancementsOf(state, findCharge(state, member, params.userId));
    // A single entry is enough to list an elective. Each elective in the catalogue needs a
    // requirement list, since requirementsOf would otherwise refuse the whole request.
    return electivesCatalogue()
      .filter(({ moElectiveId }) => requirementsOf(moElectiveId).some(({ moElectiveRequirementId }) => electives[moElectiveRequirementId]))
      .map(({ moElectiveId, moName }) => ({ moElectiveId, moElectiveName: moName }));
  }),

  route('GET', '/esb/advancements/youth/:userId/moElectives/:electiveId/requirements', ({ state, member, params }) => {
    const { electives } = advancementsOf(state, findCharge(state, member, params.userId));
    return requirementsOf(params.electiveId).map((requirement) => {
      // Requirements without an entry are still listed, with null dates. An entry that is not
      // approved holds an empty date, which is why the approval uses || to become null where ??
      // would let the empty text through.
      const own = electives[requirement.moElectiveRequirementId];
      return {
        moElectiveRequirementId: requirement.moElectiveRequirementId,
        moElectiveRequirementName: requirement.name,
        moElectiveLevel: requirement.moLevel,
        moLevel: requirement.moLevel,
        versionId: requirement.moVersionId,
        dateCompleted: own?.dateCompleted ?? null,
        leaderApprovedDate: own?.leaderApprovedDate || null,
      };
    });
  }),

  route('GET', '/esb/advancements/moElectives/:electiveId/requirements', ({ params }) => ({
    requirements: requirementsOf(params.electiveId).map(
      ({
        sortOrder,
        moLevel,
        parentRequirementId,
        childrenRequired,
        listNumber,
        shortName,
        required,
        footer,
        requirementNumber,
        name,
      }) => ({
        sortOrder,
        moLevel,
        parentRequirementId,
        childrenRequired,
        listNumber,
        shortName,
        required,
        footer,
        number: requirementNumber,
        name,
      }),
    ),
  })),
];
