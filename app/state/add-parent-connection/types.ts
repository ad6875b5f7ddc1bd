export interface AddParentConnectionState {
  isSearchingScout: boolean;
  searchScoutError: unknown;
  scoutFound: unknown[] | null;
  searchValues?: Record<string, unknown>;
  isConnectingScout: boolean;
  connectError: unknown;
  connectedScout: unknown;
}
