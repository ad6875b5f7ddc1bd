import type { ActivitySearch } from '../activity-logs/service';
import type { ActivityType, UnitActivity } from '../activity-logs/types';
import { digestReducerObject } from '../reducer-tables';
import type { ActionWith } from '../types';
import type { UnitActivitiesEntry, UnitActivitiesSearchState } from './types';

type Action = ActionWith<{
  activityType: ActivityType;
  activityArray: UnitActivity[];
  searchOptions: ActivitySearch;
  error: UnitActivitiesEntry['error'];
}>;

export const initialState: UnitActivitiesSearchState = {};

const change =
  (fieldsOf: (action: Action) => UnitActivitiesEntry) =>
  (state: UnitActivitiesSearchState, action: Action): UnitActivitiesSearchState => ({
    ...state,
    [action.activityType]: { ...state[action.activityType], ...fieldsOf(action) },
  });

export const unitActivitiesSearchReducer = digestReducerObject<UnitActivitiesSearchState>(
  {
    SEARCH_UNIT_ACTIVITIES: change(() => ({ loading: true, error: {} })),
    SEARCH_UNIT_ACTIVITIES_SUCCESS: change(({ activityArray, searchOptions }) => ({
      loading: false,
      error: {},
      entries: activityArray,
      organizationGuid: searchOptions.hostOrganizationGuid,
    })),
    SEARCH_UNIT_ACTIVITIES_FAILURE: change(({ error }) => ({ loading: false, error })),
  },
  initialState,
);
