import { COMPLETED, isAtLeastStatus } from '../advancements/status';
import type { LinkedMeritBadges } from '../ranks/config';
import type { MeritBadgeEntry } from './types';
import { goesBefore, type RecordSlot } from './zenith-record';

/** By the short name of the rank that needs the merit badges. */
export type RankLinkedMeritBadges = Readonly<Record<string, RecordSlot<MeritBadgeEntry>[] | undefined>>;

const isDone = ({ status }: MeritBadgeEntry): boolean => isAtLeastStatus(status, COMPLETED);

/** A required badge takes an open place if it was completed or started before the next elective one. */
const leads = (required: MeritBadgeEntry, other: MeritBadgeEntry): boolean =>
  (isDone(required) && !isDone(other)) || goesBefore(required, other);

/**
 * Assigns the scout's badges to the ranks in the given order. Each badge counts only once. Required badges that are left
 * over after a rank's required places may take its other places.
 */
export const linkMeritBadges = (
  ranks: Readonly<Record<string, LinkedMeritBadges>>,
  required: readonly MeritBadgeEntry[],
  others: readonly MeritBadgeEntry[],
): Record<string, MeritBadgeEntry[]> => {
  let nextRequired = 0;
  let nextOther = 0;
  return Object.fromEntries(
    Object.entries(ranks).map(([rank, { zenithMBRequired, totalMBRequired }]) => {
      const places = required.slice(nextRequired, nextRequired + zenithMBRequired);
      nextRequired += places.length;
      const open = totalMBRequired - zenithMBRequired;
      for (let place = 0; place < open && places.length >= zenithMBRequired; place += 1) {
        const badge = required[nextRequired];
        if (!badge) break;
        const other = others[nextOther];
        if (!other || leads(badge, other)) {
          nextRequired += 1;
          places.push(badge);
        } else {
          nextOther += 1;
          places.push(other);
        }
      }
      const rest = others.slice(nextOther, nextOther + Math.min(totalMBRequired - places.length, open));
      nextOther += rest.length;
      return [rank, [...places, ...rest]];
    }),
  );
};
