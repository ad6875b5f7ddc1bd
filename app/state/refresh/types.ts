/** Whether the user has closed the "pull down to refresh" hint. */
export interface RefreshState {
  accepted?: boolean;
}
