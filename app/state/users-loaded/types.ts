/** Per user id the moment until which his record counts as freshly loaded. */
export type UsersLoadedState = Record<string, Date>;
