export type CampLocationsState = Record<string, unknown>;
