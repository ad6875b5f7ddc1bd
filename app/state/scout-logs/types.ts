/** Scout logs by kind; `payment` holds the payment log. */
export interface ScoutLogsState {
  payment?: Record<string, unknown>;
  [logType: string]: unknown;
}
