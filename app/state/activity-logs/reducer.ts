import { digestReducerObject } from '../reducer-tables';
import type { ActionWith } from '../types';
import type {
  Activity,
  ActivityDetailsState,
  ActivityListState,
  ActivityLogsEntry,
  ActivityLogsState,
  Id,
  SavedActivityType,
} from './types';

type Action = ActionWith<{
  userId: Id;
  activityType: SavedActivityType;
  activityArray: Activity[];
  activity: Activity;
  activityId: Id;
  deletedActivityId: Id;
  details: ActivityLogsEntry['details'];
  serviceName: string;
  error: ActivityListState['error'];
}>;
type Handler = (state: ActivityLogsState, action: Action) => ActivityLogsState;

export const initialState: ActivityLogsState = { activityDetails: { details: {} } };

const sameId = (one: Id | undefined, other: Id | undefined): boolean => one !== undefined && String(one) === String(other);

const changeList =
  (fieldsOf: (action: Action, data: Activity[]) => ActivityListState): Handler =>
  (state, action) => {
    const userId = Number(action.userId);
    const entry = state[userId];
    const list = entry?.[action.activityType];
    return {
      ...state,
      [userId]: { ...entry, [action.activityType]: { ...list, ...fieldsOf(action, list?.data ?? []) } },
    };
  };

const changeDetails =
  (fieldsOf: (action: Action) => Partial<ActivityDetailsState>): Handler =>
  (state, action) => ({ ...state, activityDetails: { ...state.activityDetails, ...fieldsOf(action) } });

const changeRecord =
  (fieldsOf: (action: Action) => ActivityLogsEntry): Handler =>
  (state, action) => {
    const id = Number(action.activityId);
    return { ...state, [id]: { ...state[id], ...fieldsOf(action) } };
  };

const inTurn =
  (...handlers: Handler[]): Handler =>
  (state, action) =>
    handlers.reduce((result, handle) => handle(result, action), state);

const receiveStored = changeList(({ activityArray }) => ({ data: activityArray }));
const atRest = { loading: false, error: {} };
const failDetails = changeDetails(({ error }) => ({ loading: false, error, success: false }));

export const activityLogsReducer = digestReducerObject<ActivityLogsState>(
  {
    SEARCH_ACTIVITIES: changeList(() => ({ isSuccess: false, loading: true, error: {} })),
    SEARCH_ACTIVITIES_SUCCESS: changeList(({ activityArray }) => ({ ...atRest, isSuccess: true, data: activityArray })),
    // What the search found meanwhile is newer.
    LOAD_ACTIVITIES_SUCCESS: (state, action: Action) =>
      state[Number(action.userId)]?.[action.activityType]?.data ? state : receiveStored(state, action),
    SEARCH_ACTIVITIES_FAILURE: changeList(({ error }) => ({ loading: false, error })),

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
          ? data.map((known) => (sameId(known.id, activity.id) ? activity : known))
          : [...data, activity],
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

    GET_ACTIVITY_DETAILS: changeRecord(() => ({ loading: true, error: null })),
    GET_ACTIVITY_DETAILS_SUCCESS: changeRecord(({ details }) => ({ loading: false, error: null, details })),
    GET_ACTIVITY_DETAILS_FAILURE: changeRecord(({ error }) => ({ loading: false, error: error as ActivityLogsEntry['error'] })),
  },
  initialState,
);
