import type { AdvancementSlice } from '../advancements/list-state';
import type { AdvancementEntry } from '../advancements/types';

export type MeritBadgeEntry = AdvancementEntry;

/** The counsellor who helps with a badge and signs it, as the service sends them with the badge. */
export interface CounselorRecord {
  userId?: string | number;
  firstName?: string;
  middleName?: string;
  lastName?: string;
  mobilePhone?: string;
  homePhone?: string;
  email?: string;
  picture?: string;
}

export interface MeritBadgesState extends AdvancementSlice {
  /** The last attempt to start a badge. */
  startedState?: { id?: number; loading?: boolean; error?: unknown };
  /** The error of a refused tick in a badge that somebody has reset in the meantime. The badge's own entry no longer exists. */
  lostTickError?: unknown;
}
