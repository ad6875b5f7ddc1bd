import type { AdvancementSlice } from '../advancements/list-state';
import type { AdvancementEntry } from '../advancements/types';

/** An adventure on record, or one version of an adventure in the catalogue. */
export interface AdventureEntry extends AdvancementEntry {
  /** Only on adventures that the scout has on record. */
  adventureId?: number;
  adventureName?: string;
  /** From this moment on the adventure is no longer offered. */
  expiryDt?: string | null;
}

export type AdventuresState = AdvancementSlice;
