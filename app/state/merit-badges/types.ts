import type { AdvancementSlice } from '../advancements/list-state';

export type MeritBadgesState = AdvancementSlice;
