import type { AdvancementEntry } from '../advancements/types';
import type { RootState } from '../types';

/** By the short name of the rank that asks for merit badges. */
export type RankLinkedMeritBadges = Readonly<Record<string, AdvancementEntry[] | undefined>>;

const NO_LINKS: RankLinkedMeritBadges = {};
const NO_BADGES: AdvancementEntry[] = [];

// The `meritBadges` slice is not filled yet, so no scout has badges that could count towards a rank.
export const getRankLinkedMeritBadges = (_state: RootState): RankLinkedMeritBadges => NO_LINKS;

export const getNotStartedMeritBadges = (_state: RootState): AdvancementEntry[] => NO_BADGES;
