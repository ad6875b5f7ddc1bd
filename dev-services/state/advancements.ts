import { changeRequirements, refuseUnknown } from '../advancement/changes';
import { currentVersion, type Kind, type Version } from '../advancement/definitions';
import { summaryOf, type AdvancementRecord } from '../advancement/record';
import { asFields, asList } from '../http/fields';
import { refuse } from '../http/service-error';
import { noAdvancements, type MemberAdvancements } from '../seed/advancements';
import type { Member } from '../seed/members';
import { findCharge } from './people';
import type { ServiceState } from './service-state';

/** A youth's record, made at the first need. */
export const advancementsOf = (state: ServiceState, youth: Member): MemberAdvancements =>
  (state.advancements[youth.userId] ??= noAdvancements());

export const versionOf = (kind: Kind, id: number): Version =>
  currentVersion(kind, id) ?? refuse(404, 'There is no such advancement', 'C404');

export const flagText = (value: boolean): 'True' | 'False' => (value ? 'True' : 'False');

/** Catalogue pictures lie on the organisation's host; here the same path is served. */
export const servedPicture = (address: string, origin: string): string => address.replace(/^https?:\/\/[^/]+/, `${origin}/pictures`);

/** Records the ticks of one advancement for each scout of the request. */
export const saveRequirements = (
  { state, member, body }: { state: ServiceState; member: Member; body: unknown },
  kind: Exclude<Kind, 'awards'>,
  id: number,
  recordOf: (advancements: MemberAdvancements) => AdvancementRecord,
) =>
  asList(body).map(asFields).map((change) => {
    const youth = findCharge(state, member, change.userId);
    const record = recordOf(advancementsOf(state, youth));
    refuseUnknown(changeRequirements(kind, record, change.requirements, member.userId));
    return { id, userId: youth.userId, ...summaryOf(kind, record) };
  });
