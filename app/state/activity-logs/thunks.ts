import { canFetch, fetchCanceled, toAction } from '../read-guard';
import type { AppAction, AppThunk, RootState } from '../types';
import { activityTypeIds } from './activity-types';
import * as service from './service';
import type { ActivitySearch, CampSearch } from './service';
import { transformForApi, transformUnitActivityArray } from './transforms';
import type { Activity, ActivityType, Id, Metrics, UserInfo } from './types';

interface Attempt {
  /** The request action; the outcomes add their endings to its type. */
  type: string;
  /** What every action of the attempt carries. */
  fields: object;
  /** Offline nothing is sent, and nothing kept for later. */
  isPossible?: (state: RootState) => boolean;
}

const isOnline = ({ app }: RootState): boolean => app.online;

/** Request, then success with what the work gives or failure with its error. The completion never rejects. */
const attempt =
  ({ type, fields, isPossible = isOnline }: Attempt, work: () => Promise<object>): AppThunk<Promise<AppAction>> =>
  async (dispatch, getState) => {
    if (!isPossible(getState())) return dispatch(toAction(`${type}_CANCELED`, { ...fields, error: fetchCanceled }));
    dispatch(toAction(type, fields));
    let outcome: object;
    try {
      outcome = await work();
    } catch (error) {
      return dispatch(toAction(`${type}_FAILURE`, { ...fields, error }));
    }
    return dispatch(toAction(`${type}_SUCCESS`, { ...fields, ...outcome }));
  };

export const getActivityLogSummary =
  (id?: Id): AppThunk<Promise<AppAction>> =>
  (dispatch, getState) => {
    const userId = id ?? getState().user.selectedProfile ?? '';
    return dispatch(
      attempt({ type: 'GET_ACTIVITY_LOG_SUMMARY', fields: { userId }, isPossible: canFetch }, async () => ({
        summary: await service.getActivityLogSummary(userId),
      })),
    );
  };

export const loadActivityLogSummary = (userId: Id): AppThunk<Promise<AppAction>> =>
  attempt({ type: 'LOAD_ACTIVITY_LOG_SUMMARY', fields: { userId }, isPossible: () => true }, async () => ({
    summary: await service.loadActivityLogSummary(userId),
  }));

interface SearchOptions {
  startDate?: string;
  endDate?: string;
  organizationGuid?: string | null;
  includeActivities?: ActivitySearch['includeActivities'];
}

const ownSearch = ({ user, profiles }: RootState, activityType: ActivityType, options: SearchOptions = {}): ActivitySearch => ({
  activityTypeId: activityTypeIds[activityType],
  startDate: options.startDate,
  endDate: options.endDate,
  hostOrganizationGuid: options.organizationGuid,
  includeActivities: options.includeActivities,
  personGuid: profiles[user.selectedProfile ?? '']?.profile?.personGuid ?? null,
});

/** The viewed scout's activities of one type. */
export const searchActivities =
  (activityType: ActivityType, options?: SearchOptions): AppThunk<Promise<AppAction>> =>
  (dispatch, getState) => {
    const userId = getState().user.selectedProfile;
    const searchOptions = ownSearch(getState(), activityType, options);
    const isPossible = (state: RootState): boolean => state.app.online && searchOptions.activityTypeId !== undefined;
    return dispatch(
      attempt({ type: 'SEARCH_ACTIVITIES', fields: { userId, activityType, searchOptions }, isPossible }, async () => ({
        activityArray: await service.searchActivities(searchOptions),
      })),
    );
  };

/** The same from the device, for a list that was not read in this run. Without a stored one nothing changes. */
export const loadActivities =
  (activityType: ActivityType): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const userId = getState().user.selectedProfile;
    try {
      const activityArray = await service.loadActivities(ownSearch(getState(), activityType));
      dispatch(toAction('LOAD_ACTIVITIES_SUCCESS', { userId, activityType, activityArray }));
    } catch {
      // The search tells whether there is anything.
    }
  };

/** The unit's activities that the viewed scout may join. */
export const searchUnitActivitiesList = (
  activityType: ActivityType,
  { organizationGuid, startDate, endDate }: SearchOptions,
): AppThunk<Promise<AppAction>> => {
  const searchOptions: ActivitySearch = {
    activityTypeId: activityTypeIds[activityType],
    startDate,
    endDate,
    hostOrganizationGuid: organizationGuid,
    includeActivities: 'unit',
  };
  const isPossible = (state: RootState): boolean => state.app.online && searchOptions.activityTypeId !== undefined;
  return attempt({ type: 'SEARCH_UNIT_ACTIVITIES', fields: { activityType, searchOptions }, isPossible }, async () => ({
    activityArray: transformUnitActivityArray(await service.searchActivities(searchOptions)),
  }));
};

export const getActivityDetails = (activityId?: Id | null): AppThunk<Promise<AppAction>> =>
  attempt(
    {
      type: 'GET_ACTIVITY_DETAILS',
      fields: { activityId },
      isPossible: ({ app }) => app.online && activityId != null,
    },
    async () => ({ details: await service.getActivityDetails(activityId ?? '') }),
  );

export const searchCamps = (searchOptions: CampSearch): AppThunk<Promise<AppAction>> =>
  attempt({ type: 'SEARCH_CAMPS', fields: { searchOptions } }, async () => ({ campArray: await service.searchCamps(searchOptions) }));

/** The activity as it is on the service now: without the new ids the next save would add its values again. */
const withIds = (activity: Activity, id: number, metrics: Metrics): Activity => {
  const registeredYouths = { ...activity.registeredYouths };
  for (const [userId, ids] of Object.entries(metrics)) {
    const youth = registeredYouths[userId];
    if (!youth) continue;
    const activityValues = youth.activityValues?.map((value, place) => ({ ...value, id: ids[place] ?? null }));
    registeredYouths[userId] = { ...youth, activityValues };
  }
  return { ...activity, id: activity.id ?? id, isNew: false, registeredYouths };
};

export const saveActivity =
  (activity: Activity, userInfo: UserInfo, organizationGuid: string | null): AppThunk<Promise<AppAction | undefined>> =>
  async (dispatch, getState) => {
    const { userId } = userInfo;
    const record = transformForApi(activity, userInfo, organizationGuid);
    const { online } = getState().app;
    if (!online) return dispatch(toAction('SAVE_ACTIVITY_CANCELED', { userId, activity: record, error: fetchCanceled, online }));
    const isCreated = record.id === undefined && record.isPersonalActivity;
    const serviceName = isCreated ? 'saveNewActivity' : 'updateActivity';
    dispatch(toAction('SAVE_ACTIVITY', { userId, activity: record, userInfo, organizationGuid, serviceName }));
    try {
      const { id, metrics } = await (isCreated ? service.saveNewActivity : service.updateActivity)(
        record,
        userInfo,
        organizationGuid,
      );
      dispatch(toAction('SAVE_ACTIVITY_SUCCESS', { userId, activity: withIds(activity, id, metrics), activityType: activity.type }));
      return undefined;
    } catch (error) {
      return dispatch(toAction('SAVE_ACTIVITY_FAILURE', { userId, error, activity: record }));
    }
  };

export const cleanActivityDetailsState = (): AppAction => ({ type: 'CLEAN_ACTIVITY_DETAILS' });

export const deleteActivity =
  (activity: Activity, userId: Id): AppThunk<Promise<AppAction>> =>
  async (dispatch, getState) => {
    const { online } = getState().app;
    if (!online || !activity.id) {
      return dispatch(toAction('DELETE_ACTIVITY_CANCELED', { activity, error: fetchCanceled, online, userId }));
    }
    const serviceName = activity.isPersonalActivity ? 'deleteActivity' : 'removeYouthFromActivity';
    dispatch(toAction('DELETE_ACTIVITY', { activity, serviceName }));
    try {
      const deletedActivityId = await (activity.isPersonalActivity
        ? service.deleteActivity(activity)
        : service.removeYouthFromActivity(activity, userId));
      return dispatch(toAction('DELETE_ACTIVITY_SUCCESS', { deletedActivityId, activityType: activity.type, userId }));
    } catch (error) {
      return dispatch(toAction('DELETE_ACTIVITY_FAILURE', { error, activity, userId }));
    }
  };
