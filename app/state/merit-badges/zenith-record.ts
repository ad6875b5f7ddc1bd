import { COMPLETED, isAboveStatus, isAtLeastStatus, isBelowStatus } from '../advancements/status';
import type { LinkedMeritBadges } from '../ranks/config';

/** The fields of a merit badge that the top rank's record uses. */
export interface RecordBadge {
  id?: number;
  name?: string;
  status?: string;
  progress?: number;
  dateStarted?: string;
  dateCompleted?: string;
}

/** Several badges of which one is enough, while the scout hasn't started any of them. */
export interface BadgeChoice<Badge> {
  multiple: true;
  /** The letter of the place in the printed requirement. */
  label: string;
  /** An unknown badge is an empty record. */
  meritBadges: (Badge | Record<string, never>)[];
}

export type RecordSlot<Badge> = Badge | BadgeChoice<Badge> | Record<string, never>;

export interface ZenithMBRecord<Badge> {
  counts: Record<string, number>;
  /** The required places in their printed order, then the elective badges. */
  meritBadges: RecordSlot<Badge>[];
  earnedCount: number;
  /** Whole percent, as text. */
  progress: string;
  allEarned: boolean;
}

export const isChoice = <Badge extends RecordBadge>(slot: RecordSlot<Badge>): slot is BadgeChoice<Badge> =>
  (slot as Partial<BadgeChoice<Badge>>).multiple === true;

/** Whether the place contains a known badge, not a choice or nothing. */
export const isBadge = <Badge extends RecordBadge>(slot: RecordSlot<Badge>): slot is Badge => !isChoice(slot) && slot.id !== undefined;

/** Always false if one of the dates is empty or invalid. */
export const isEarlier = (date: string | undefined, other: string | undefined): boolean => Date.parse(date ?? '') < Date.parse(other ?? '');

const isDone = ({ status }: RecordBadge): boolean => isAtLeastStatus(status, COMPLETED);
const isOpen = ({ status }: RecordBadge): boolean => isBelowStatus(status, COMPLETED);

/** Of two completed badges, or two open ones, the earlier one comes first. */
export const goesBefore = (badge: RecordBadge, other: RecordBadge): boolean =>
  (isDone(badge) && isDone(other) && isEarlier(badge.dateCompleted, other.dateCompleted)) ||
  (isOpen(badge) && isOpen(other) && isEarlier(badge.dateStarted, other.dateStarted));

const better = <Badge extends RecordBadge>(candidate: Badge, pick: Badge): boolean =>
  isAboveStatus(candidate.status, pick.status as never) || goesBefore(candidate, pick);

/**
 * Finds the badges that count towards the top rank. `sorted` contains the scout's badges, in the order in which they take
 * places. `known` contains all badges, which are shown in places that the scout has no badge for.
 */
export const getZenithMBRecord = <Badge extends RecordBadge>(
  { zenithMBRequired, totalMBRequired, zenithRequiredOrder }: LinkedMeritBadges,
  sorted: readonly Badge[],
  known: Readonly<Record<string, Badge>>,
): ZenithMBRecord<Badge> => {
  const held = new Map<unknown, Badge>();
  for (const badge of sorted) {
    if (!held.has(badge.id)) held.set(badge.id, badge);
  }
  const places = Object.entries(zenithRequiredOrder ?? {}).map(([label, wanted]): RecordSlot<Badge> => {
    if (typeof wanted === 'number') return held.get(wanted) ?? known[wanted] ?? {};
    const started = wanted.flatMap((id) => held.get(id) ?? []);
    const pick = started.reduce<Badge | undefined>((kept, badge) => (!kept || better(badge, kept) ? badge : kept), undefined);
    return pick ?? { multiple: true, label, meritBadges: wanted.map((id) => known[id] ?? {}) };
  });
  const placed = new Set(places.map((place) => (isChoice(place) ? undefined : place.id)));
  const electives = sorted.filter(({ id }) => !placed.has(id)).slice(0, totalMBRequired - zenithMBRequired);
  const meritBadges = [...places, ...electives];

  const counts: Record<string, number> = {};
  let earnedCount = 0;
  for (const slot of meritBadges) {
    if (isChoice(slot)) continue;
    const status = String(slot.status ?? '');
    counts[status] = (counts[status] ?? 0) + 1;
    if (isAboveStatus(status, COMPLETED)) earnedCount += 1;
  }
  const progress = String(Math.round(Math.min((earnedCount / totalMBRequired) * 100, 100)));
  return { counts, meritBadges, earnedCount, progress, allEarned: earnedCount >= totalMBRequired };
};
