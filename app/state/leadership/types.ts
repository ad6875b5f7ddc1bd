export interface LeadershipState {
  loading: boolean;
  history: unknown[];
  error: unknown;
  expiredDate?: number;
}
