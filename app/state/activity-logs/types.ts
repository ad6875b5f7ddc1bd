export interface ActivityLogsState {
  activityDetails: Record<string, unknown>;
  [key: string]: unknown;
}
