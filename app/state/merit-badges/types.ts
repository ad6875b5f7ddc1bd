import type { AdvancementSlice } from '../advancements/list-state';
import type { AdvancementEntry } from '../advancements/types';

export type MeritBadgeEntry = AdvancementEntry;

/** Who helps with a badge and signs it, as the service sends it with the badge. */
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
  /** The start that was asked for last. */
  startedState?: { id?: number; loading?: boolean; error?: unknown };
  /** Why a tick was refused whose badge somebody has reset meanwhile: the badge's own entry is gone. */
  lostTickError?: unknown;
}
