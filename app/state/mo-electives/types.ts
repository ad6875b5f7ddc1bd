/*
 * Electives use the same state shape as the shared advancement lists.
 */
import type { AdvancementSlice } from '../advancements/list-state';

export type MoElectivesState = AdvancementSlice;
