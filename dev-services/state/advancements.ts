import { noAdvancements, type MemberAdvancements } from '../seed/advancements';
import type { Member } from '../seed/members';
import type { ServiceState } from './service-state';

/** A youth's record, made at the first need. */
export const advancementsOf = (state: ServiceState, youth: Member): MemberAdvancements =>
  (state.advancements[youth.userId] ??= noAdvancements());
