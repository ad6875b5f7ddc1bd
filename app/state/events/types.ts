export interface EventsState {
  attendance: Record<string, unknown>;
  rsvp: Record<string, unknown>;
  statistics: Record<string, unknown>;
  data: unknown[];
  meeting: Record<string, unknown>;
  advancement: Record<string, unknown>;
  [key: string]: unknown;
}
