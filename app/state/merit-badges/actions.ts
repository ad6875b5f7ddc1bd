/*
 * Lists the merit badge actions with their fields, on top of those shared by all kinds of
 * advancement. Starting and unstarting a badge each have a request, a success and a failure, which
 * name the same badge and user.
 */
import type { KindActions } from '../advancements/kind-actions';
import type { CounselorRecord } from './types';

interface OneBadge {
  meritBadgeId: number;
  userId: string;
  /** The badge's name, for the usage counts. */
  eventLabel?: string;
}

export interface MeritBadgeActions extends KindActions<'meritBadge'> {
  START_EARNING_MERIT_BADGE: OneBadge;
  START_EARNING_MERIT_BADGE_SUCCESS: OneBadge;
  START_EARNING_MERIT_BADGE_FAILURE: OneBadge & { error: unknown };
  CLEAR_START_EARNING_MERIT_BADGE_ERROR: object;
  UNSTART_MERIT_BADGE: OneBadge;
  UNSTART_MERIT_BADGE_SUCCESS: OneBadge;
  UNSTART_MERIT_BADGE_FAILURE: OneBadge & { error: unknown };
  SET_COUNSELORS_FROM_MERIT_BADGES: { counselors: CounselorRecord[] };
}
