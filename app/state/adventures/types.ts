import type { AdvancementSlice } from '../advancements/list-state';

export type AdventuresState = AdvancementSlice;
