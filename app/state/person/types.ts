export interface PersonState {
  positions: Record<string, unknown>;
  [key: string]: unknown;
}
