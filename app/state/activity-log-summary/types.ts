export interface ActivityLogSummaryState {
  data: Record<string, unknown>;
  [userId: string]: unknown;
}
