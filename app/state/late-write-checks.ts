import type { LateWriteChecks } from 'app/services/outbox/queue';
import { isRefusedInAnswer } from './advancements/late-writes';
import { isBegunAlready } from './advancements/service-steps';
import { hasAwardDateArrived } from './awards/service';
import { hasLogEntryArrived } from './scout-logs/service';

/** A module runs when it is first used: had the features to hand in their checks, these would be missing after a restart. */
export const lateWriteChecks: LateWriteChecks = {
  hasArrived: async (request) => (await hasLogEntryArrived(request)) || hasAwardDateArrived(request),
  isHeld: (request, refusal) => isBegunAlready(request, refusal),
  isRefused: (request, body) => isRefusedInAnswer(request, body),
};
