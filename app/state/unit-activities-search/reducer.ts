/*
 * Keeps the search for a unit's activities apart for each activity type, so that searching one
 * type leaves the others untouched. The handlers only name the fields that change; the shared
 * helper finds the entry by the action's activityType.
 */
import type { FieldsOf } from '../action-types';
import { digestReducerObject } from '../reducer-tables';
import type { UnitActivitiesEntry, UnitActivitiesSearchState } from './types';

export const initialState: UnitActivitiesSearchState = {};

/**
 * Merges over the old entry, so a running or failed search keeps the previous activities and their
 * unit.
 */
const change =
  <Fields extends FieldsOf<'SEARCH_UNIT_ACTIVITIES'>>(fieldsOf: (fields: Fields) => UnitActivitiesEntry) =>
  (state: UnitActivitiesSearchState, action: Fields): UnitActivitiesSearchState => ({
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
