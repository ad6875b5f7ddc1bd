/*
 * Finds or creates the advancement data of a scout and saves requirement changes to it. A save
 * takes each entry of the request in turn: the caller's right to the person is checked first, then
 * the requirement ids, and only then is the record in the shared state changed and summed up for
 * the answer. The small helpers turn flags into text and move picture addresses to this server.
 */
import { changeRequirements, unknownRequirements } from '../advancement/changes';
import { currentVersion, type Kind, type Version } from '../advancement/definitions';
import { creditAdventures } from '../advancement/rank-adventures';
import { summaryOf, type AdvancementRecord } from '../advancement/record';
import { listOf } from '../http/fields';
import { refuse } from '../http/service-error';
import { noAdvancements, type MemberAdvancements } from '../seed/advancements';
import type { Member } from '../seed/members';
import { findCharge } from './people';
import type { ServiceState } from './service-state';

/** The scout's advancements, created on first use. */
export const advancementsOf = (state: ServiceState, youth: Member): MemberAdvancements =>
  (state.advancements[youth.userId] ??= noAdvancements());

/**
 * `refuse` never returns, so callers get a `Version` and need no check for a missing one.
 */
export const versionOf = (kind: Kind, id: number): Version =>
  currentVersion(kind, id) ?? refuse(404, 'There is no such advancement', 'C404');

export const flagText = (value: boolean): 'True' | 'False' => (value ? 'True' : 'False');

/** Pictures in the catalogue have URLs on the organisation's host. This server offers the same paths. */
export const servedPicture = (address: string, origin: string): string => address.replace(/^https?:\/\/[^/]+/, `${origin}/pictures`);

/** Saves the requirements of one advancement for every scout in the request. */
export const saveRequirements = (
  { state, member, body }: { state: ServiceState; member: Member; body: unknown },
  kind: Exclude<Kind, 'awards'>,
  id: number,
  recordOf: (advancements: MemberAdvancements) => AdvancementRecord,
) =>
  listOf(body).map((change) => {
    const youth = findCharge(state, member, change.userId);
    const unknown = unknownRequirements(kind, id, change.requirements);
    // This has to come before `advancementsOf`, which creates an entry for a scout who has none. A
    // refused change therefore leaves that scout's data as it was.
    if (unknown.size > 0) refuse(400, `Unknown requirement: ${[...unknown].join(', ')}`);
    const advancements = advancementsOf(state, youth);
    const record = recordOf(advancements);
    changeRequirements(kind, record, change.requirements, member.userId);
    // Runs after the change so that it works from the new requirements, and takes all of the
    // scout's advancements, not only the changed record.
    if (kind === 'adventures') creditAdventures(advancements);
    return { id, userId: youth.userId, ...summaryOf(kind, record) };
  });
