import type { LateWriteChecks } from 'app/services/outbox/late-write-checks';
import { isRefusedInAnswer } from './late-writes';
import { isBegunAlready } from '../advancements/service-steps';
import { findMadeAwardDate } from '../awards/service';
import { findMadeEntry } from '../scout-logs/service';

/**
 * All checks in one place: a module only runs when it is first used, so checks that the features register themselves would
 * be missing after a restart.
 */
export const lateWriteChecks: LateWriteChecks = {
  findMade: async (request, ask) => (await findMadeEntry(request, ask)) ?? findMadeAwardDate(request, ask),
  isHeld: (request, refusal) => isBegunAlready(request, refusal),
  isRefused: (request, body) => isRefusedInAnswer(request, body),
};
