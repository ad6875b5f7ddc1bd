/** Whether the user has taken note of the "pull down to refresh" hint. */
export interface RefreshState {
  accepted?: boolean;
}
