import { isNilOrEmpty } from 'kit/utils/records';
import { toDate } from 'app/utils/dates';
import type { LostAttempts } from '../lost-attempts';
import { fetchCanceled, runRead, toAction } from '../read-guard';
import type { AppAction, AppThunk, RootState } from '../types';
import { activityTypeIds } from './activity-types';
import * as service from './service';
import type { ActivitySearch, CampSearch } from './service';
import { transformForApi, transformUnitActivityArray } from './transforms';
import type { Activity, ActivityType, Id, Metrics, Moment, UserInfo } from './types';

/** Without an id the viewed scout's. */
export const getActivityLogSummary =
  (id?: Id): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const userId = id ?? getState().user.selectedProfile ?? '';
    await dispatch(
      runRead({ type: 'GET_ACTIVITY_LOG_SUMMARY', ids: { userId } }, async () => ({
        summary: await service.getActivityLogSummary(userId),
      })),
    );
    const { data, error } = getState().activityLogSummary[Number(userId)] ?? {};
    if (data || isNilOrEmpty(error)) return;
    try {
      // The failure stays beside what the device still knows.
      const summary = await service.loadActivityLogSummary(userId);
      await dispatch(toAction('LOAD_ACTIVITY_LOG_SUMMARY_SUCCESS', { userId, summary }));
    } catch {
      // There is nothing older to show.
    }
  };

/** From the device, also without a connection. */
export const loadActivityLogSummary =
  (userId: Id): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(toAction('LOAD_ACTIVITY_LOG_SUMMARY', { userId }));
    try {
      const summary = await service.loadActivityLogSummary(userId);
      await dispatch(toAction('LOAD_ACTIVITY_LOG_SUMMARY_SUCCESS', { userId, summary }));
    } catch (error) {
      dispatch(toAction('LOAD_ACTIVITY_LOG_SUMMARY_FAILURE', { userId, error }));
    }
  };

interface SearchOptions {
  startDate?: string;
  endDate?: string;
  organizationGuid?: string | null;
  includeActivities?: ActivitySearch['includeActivities'];
}

const toSearch = (activityType: ActivityType, { organizationGuid, ...options }: SearchOptions): ActivitySearch => ({
  ...options,
  activityTypeId: activityTypeIds[activityType],
  hostOrganizationGuid: organizationGuid,
});

const ownSearch = ({ user, profiles }: RootState, activityType: ActivityType, options: SearchOptions = {}): ActivitySearch => ({
  ...toSearch(activityType, options),
  personGuid: profiles[user.selectedProfile ?? '']?.profile?.personGuid ?? null,
});

/** The viewed scout's activities of one type. */
export const searchActivities =
  (activityType: ActivityType, options?: SearchOptions): AppThunk<Promise<void>> =>
  (dispatch, getState) => {
    const userId = getState().user.selectedProfile ?? '';
    const searchOptions = ownSearch(getState(), activityType, options);
    return dispatch(
      runRead({ type: 'SEARCH_ACTIVITIES', ids: { userId, activityType, searchOptions }, needsToken: false }, async () => ({
        activityArray: await service.searchActivities(searchOptions),
      })),
    );
  };

/** The same from the device, for a list that was not read in this run. Without a stored one nothing changes. */
export const loadActivities =
  (activityType: ActivityType): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const userId = getState().user.selectedProfile ?? '';
    try {
      const activityArray = await service.loadActivities(ownSearch(getState(), activityType));
      dispatch(toAction('LOAD_ACTIVITIES_SUCCESS', { userId, activityType, activityArray }));
    } catch {
      // The search tells whether there is anything.
    }
  };

/** The unit's activities that the viewed scout may join. */
export const searchUnitActivitiesList = (activityType: ActivityType, options: SearchOptions): AppThunk<Promise<void>> => {
  const searchOptions = toSearch(activityType, { ...options, includeActivities: 'unit' });
  return runRead({ type: 'SEARCH_UNIT_ACTIVITIES', ids: { activityType, searchOptions }, needsToken: false }, async () => ({
    activityArray: transformUnitActivityArray(await service.searchActivities(searchOptions)),
  }));
};

export const getActivityDetails =
  (activityId: Id | null = null): AppThunk<Promise<void>> =>
  async (dispatch) => {
    if (activityId === null) {
      dispatch(toAction('GET_ACTIVITY_DETAILS_CANCELED', { activityId, error: fetchCanceled }));
      return;
    }
    await dispatch(
      runRead({ type: 'GET_ACTIVITY_DETAILS', ids: { activityId }, needsToken: false }, async () => ({
        details: await service.getActivityDetails(activityId),
      })),
    );
  };

export const searchCamps = (searchOptions: CampSearch): AppThunk<Promise<void>> =>
  runRead({ type: 'SEARCH_CAMPS', ids: { searchOptions }, needsToken: false }, async () => ({
    campArray: await service.searchCamps(searchOptions),
  }));

/** The activity as it is on the service now: without the new ids the next save would add its values again. */
const withIds = (activity: Activity, id: number, metrics: Metrics): Activity => {
  const registeredYouths = { ...activity.registeredYouths };
  for (const [userId, ids] of Object.entries(metrics)) {
    const youth = registeredYouths[userId];
    if (!youth) continue;
    const activityValues = youth.activityValues?.map((value, place) => ({ ...value, id: ids[place] ?? null }));
    registeredYouths[userId] = { ...youth, activityValues };
  }
  // The name carries the id that counts when it is saved again.
  const activityIdentifier = { ...activity.activityIdentifier, value: id };
  return { ...activity, id: activity.id ?? id, activityIdentifier, isNew: false, registeredYouths };
};

const isSameMoment = (one: Moment, other: Moment): boolean => toDate(one).getTime() === toDate(other).getTime();

const isAlike = (one: Activity, other: Activity): boolean =>
  one.name === other.name &&
  isSameMoment(one.startDateTime, other.startDateTime) &&
  isSameMoment(one.endDateTime, other.endDateTime);

/** An attempt may have reached the service all the same: what it made is changed instead of made once more. */
const withLostCreation = async (activity: Activity, userId: Id, search: ActivitySearch, { tried, known }: LostAttempts<Activity>): Promise<Activity> => {
  const { isPersonalActivity, activityIdentifier } = activity;
  const found = await service.searchActivities(search).catch(() => []);
  const made = found
    .filter((one) => one.isPersonalActivity === isPersonalActivity && !known.some((id) => String(id) === String(one.id)))
    .find((one) =>
      isPersonalActivity ? tried.some((sent) => isAlike(sent, one)) : String(one.id) === String(activityIdentifier.value),
    );
  if (!made) return activity;
  const values = made.registeredYouths[userId]?.activityValues ?? [];
  const ids = activity.registeredYouths[userId]?.activityValues?.map(
    (sent) => values.find(({ activityValueTypeId }) => activityValueTypeId === sent.activityValueTypeId)?.id ?? null,
  );
  return withIds(activity, made.id ?? 0, { [userId]: ids ?? [] });
};

export const saveActivity =
  (form: Activity, userInfo: UserInfo, organizationGuid: string | null, lost?: LostAttempts<Activity>): AppThunk<Promise<AppAction | undefined>> =>
  async (dispatch, getState) => {
    const { userId = '' } = userInfo;
    const { online } = getState().app;
    const activity =
      lost && online && form.type ? await withLostCreation(form, userId, ownSearch(getState(), form.type), lost) : form;
    const record = transformForApi(activity, userInfo, organizationGuid);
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
