export type UnitActivitiesSearchState = Record<string, unknown>;
