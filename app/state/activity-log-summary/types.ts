import type { ActivityType } from '../activity-logs/types';

export interface TypeSummary {
  percentCompleteTowardGoal?: number;
  /** Per cent of the goal. */
  progress: number;
  total: { amount: number; unit: string };
}

export type ActivitySummary = Partial<Record<ActivityType, TypeSummary>>;

export interface SummaryEntry {
  data?: ActivitySummary;
  fetchDate?: Date | null;
  loading?: boolean;
  isSuccess?: boolean;
  error?: unknown;
}

/** The totals of each scout, by user id. */
export interface ActivityLogSummaryState {
  data: object;
  [userId: number]: SummaryEntry | undefined;
}
