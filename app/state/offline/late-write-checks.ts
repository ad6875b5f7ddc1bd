import type { LateWriteChecks } from 'app/services/outbox/late-write-checks';
import { isRefusedInAnswer } from './late-writes';
import { isBegunAlready } from '../advancements/service-steps';
import { findMadeAwardDate } from '../awards/service';
import { findMadeEntry } from '../scout-logs/service';

/** A module runs when it is first used: had the features to hand in their checks, these would be missing after a restart. */
export const lateWriteChecks: LateWriteChecks = {
  findMade: async (request, ask) => (await findMadeEntry(request, ask)) ?? findMadeAwardDate(request, ask),
  isHeld: (request, refusal) => isBegunAlready(request, refusal),
  isRefused: (request, body) => isRefusedInAnswer(request, body),
};
