import type { ActivityType, UnitActivity } from '../activity-logs/types';

export interface UnitActivitiesEntry {
  loading?: boolean;
  error?: unknown;
  entries?: UnitActivity[];
  /** The unit that the activities belong to. */
  organizationGuid?: string | null;
}

/** The unit's activities that a scout may join, by type. */
export type UnitActivitiesSearchState = Partial<Record<ActivityType, UnitActivitiesEntry>>;
