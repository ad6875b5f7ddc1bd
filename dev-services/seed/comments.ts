/*
 * Supplies a few rank comments by scouts and adults, dated back from today; onRank fills in the
 * fields that are the same for each of them.
 */
import { day } from './dates';

export type AdvancementType = 'ranks' | 'adventures' | 'meritBadges' | 'awards' | 'MOElectives';

export interface Comment {
  id: number;
  scoutUserId: number;
  authorUserId: number;
  advancementType: AdvancementType;
  advancementId: number;
  /**
   * Tells apart several awards with the same advancementId; null for ranks, where that id is
   * enough.
   */
  userAwardId: number | null;
  requirementId: number | null;
  text: string;
  dateCreated: string;
  photos: { id: number; path: string }[];
}

const onRank = (id: number, authorUserId: number, text: string, daysAgo: number, advancementId: number, scoutUserId: number): Comment => ({
  id,
  scoutUserId,
  authorUserId,
  advancementType: 'ranks',
  advancementId,
  userAwardId: null,
  requirementId: null,
  text,
  dateCreated: day(-daysAgo),
  photos: [],
});

export const commentSeed = (): Comment[] => [
  onRank(7001, 100, 'Great map work on Saturday!', 12, 5, 202),
  onRank(7002, 202, 'Thanks. The night hike is next.', 10, 5, 202),
  onRank(7003, 101, 'We practised the knots at home.', 5, 10, 201),
];
