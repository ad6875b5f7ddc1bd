/*
 * Holds the activity logs in one object: a scout's lists under the user id, a read activity under
 * its own id, and the activity being edited under activityDetails. Small factories turn a function
 * that names the changed fields into a handler that copies the state around them. Answers from the
 * service replace what is there, while copies loaded from the device only fill a place without
 * data.
 */
import { digestReducerObject } from '../reducer-tables';
import type { FieldsOf } from '../action-types';
import type { ErrorFields } from '../read-actions';
import type {
  Activity,
  ActivityDetailsState,
  ActivityListState,
  ActivityLogsEntry,
  ActivityLogsState,
  Id,
  SavedActivityType,
} from './types';

type Handler<Fields> = (state: ActivityLogsState, action: Fields) => ActivityLogsState;

export const initialState: ActivityLogsState = { activityDetails: { details: {} } };

/**
 * Ids may come as numbers or as text, so 12 matches "12". An undefined first id matches nothing,
 * which keeps two activities without an id apart.
 */
const sameId = (one: Id | undefined, other: Id | undefined): boolean => one !== undefined && String(one) === String(other);

/**
 * Hands the list's current activities to fieldsOf, or an empty array if there are none, and merges
 * the returned fields over the list. Fields it doesn't return stay, such as the data while a new
 * search is loading.
 */
const changeList =
  <Fields extends { userId: Id; activityType?: SavedActivityType }>(
    fieldsOf: (action: Fields, data: Activity[]) => ActivityListState,
  ): Handler<Fields> =>
  (state, action) => {
    // The selectors convert the id in the same way. An empty user id becomes 0, which is also
    // their key when no profile is selected.
    const userId = Number(action.userId);
    const entry = state[userId];
    const activityType = action.activityType as SavedActivityType;
    const list = entry?.[activityType];
    return {
      ...state,
      [userId]: { ...entry, [activityType]: { ...list, ...fieldsOf(action, list?.data ?? []) } },
    };
  };

/**
 * Merges one level deep. Only NOTE_UNSAVED_ACTIVITY returns unsaved, so those changes outlive a
 * save, a failure and a cleanup of the details.
 */
const changeDetails =
  <Fields>(fieldsOf: (action: Fields) => Partial<ActivityDetailsState>): Handler<Fields> =>
  (state, action) => ({ ...state, activityDetails: { ...state.activityDetails, ...fieldsOf(action) } });

const changeRecord =
  <Fields extends FieldsOf<'GET_ACTIVITY_DETAILS'>>(fieldsOf: (action: Fields) => ActivityLogsEntry): Handler<Fields> =>
  (state, action) => {
    const id = Number(action.activityId);
    return { ...state, [id]: { ...state[id], ...fieldsOf(action) } };
  };

/**
 * Each handler gets the state that the one before it returned, with the same action. So one
 * success can update both the list and the details.
 */
const inTurn =
  <Fields>(...handlers: Handler<Fields>[]): Handler<Fields> =>
  (state, action) =>
    handlers.reduce((result, handle) => handle(result, action), state);

/**
 * Leaves loading and isSuccess alone, because a search may still be running. An empty array
 * already in the list counts as data and isn't replaced.
 */
const receiveStored = changeList(({ activityArray }: FieldsOf<'LOAD_ACTIVITIES_SUCCESS'>) => ({ data: activityArray }));
const receiveStoredDetails = changeRecord(({ details }: FieldsOf<'LOAD_ACTIVITY_DETAILS_SUCCESS'>) => ({ details }));
const failRecord = changeRecord(({ error }: FieldsOf<'GET_ACTIVITY_DETAILS'> & ErrorFields) => ({
  loading: false,
  error: error as ActivityLogsEntry['error'],
}));
const atRest = { loading: false, error: {} };
const failDetails = changeDetails(({ error }: ErrorFields) => ({
  loading: false,
  error: error as ActivityDetailsState['error'],
  success: false,
}));

export const activityLogsReducer = digestReducerObject<ActivityLogsState>(
  {
    SEARCH_ACTIVITIES: changeList(() => ({ isSuccess: false, loading: true, error: {} })),
    SEARCH_ACTIVITIES_SUCCESS: changeList(({ activityArray }) => ({ ...atRest, isSuccess: true, data: activityArray })),
    // The search may have found the activities meanwhile. Its result is newer.
    LOAD_ACTIVITIES_SUCCESS: (state, action) =>
      state[Number(action.userId)]?.[action.activityType]?.data ? state : receiveStored(state, action),
    SEARCH_ACTIVITIES_FAILURE: changeList(({ error }) => ({ loading: false, error: error as ActivityListState['error'] })),

    // The inner handler ignores its action, because the fields are already at hand. The other
    // unsaved activities are copied, since the merge would replace them all.
    NOTE_UNSAVED_ACTIVITY: (state, { activityId, activity }) =>
      changeDetails(() => ({ unsaved: { ...state.activityDetails.unsaved, [activityId]: activity } }))(state, {}),
    SAVE_ACTIVITY: changeDetails(({ activity, serviceName }) => ({
      loading: true,
      error: {},
      success: false,
      details: activity,
      serviceName,
    })),
    SAVE_ACTIVITY_SUCCESS: inTurn(
      changeList(({ activity }, data) => ({
        data: data.some(({ id }) => sameId(id, activity.id))
          ? data.map((known) => (sameId(known.id, activity.id) ? (activity as Activity) : known))
          : [...data, activity as Activity],
      })),
      changeDetails(({ activity }) => ({ ...atRest, details: activity, success: true })),
    ),
    SAVE_ACTIVITY_FAILURE: failDetails,

    DELETE_ACTIVITY: changeDetails(({ activity }) => ({ loading: true, error: {}, details: activity, success: false })),
    DELETE_ACTIVITY_SUCCESS: inTurn(
      changeList(({ deletedActivityId }, data) => ({ data: data.filter(({ id }) => !sameId(id, deletedActivityId)) })),
      changeDetails(() => ({ ...atRest, details: {}, success: false })),
    ),
    DELETE_ACTIVITY_FAILURE: failDetails,
    CLEAN_ACTIVITY_DETAILS: changeDetails(() => ({ ...atRest, details: {}, success: false })),

    // The error stays until the next answer, so that its message stays on the screen.
    GET_ACTIVITY_DETAILS: changeRecord(() => ({ loading: true })),
    GET_ACTIVITY_DETAILS_SUCCESS: changeRecord(({ details }) => ({ loading: false, error: null, details })),
    LOAD_ACTIVITY_DETAILS_SUCCESS: (state, action) =>
      state[Number(action.activityId)]?.details ? state : receiveStoredDetails(state, action),
    GET_ACTIVITY_DETAILS_FAILURE: failRecord,
    // Offline, an activity without a valid copy on the device is unread.
    GET_ACTIVITY_DETAILS_CANCELED: (state, action) => (state[Number(action.activityId)]?.details ? state : failRecord(state, action)),
  },
  initialState,
);
