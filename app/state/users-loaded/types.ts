/** For each user id, the time until which their record counts as freshly loaded. */
export type UsersLoadedState = Record<string, Date>;
