/*
 * Reads, searches, saves and deletes activities, and reports the outcome to the store as actions.
 * Requests for activities go through `runRead` and `readAfterSaves` with `ACTIVITY_SAVES`; stored
 * copies come from the service's `load` functions. Saving and deleting need a connection and run
 * through `changeInTurn` under the user's id. A save is first noted with `noteSave`, then taken up
 * in its turn, sent, and completed with the ids that the service returned.
 */
import { isNilOrEmpty } from 'kit/utils/records';
import { readAfterSaves } from '../offline/fresh-reads';
import { getProfile } from '../profiles/thunks';
import { fetchCanceled, runRead, toAction } from '../read-guard';
import type { AppAction, AppThunk, RootState } from '../types';
import { activityTypeIds } from './activity-types';
import { changeInTurn, noteSave, withIds } from './earlier-saves';
import { getActivityList } from './selectors';
import * as service from './service';
import { ACTIVITY_SAVES, type ActivitySearch, type CampSearch } from './service';
import { transformForApi, transformUnitActivityArray } from './transforms';
import type { Activity, ActivityType, Id, UserInfo } from './types';

/** Without an id, reads the summary of the viewed scout. */
export const getActivityLogSummary =
  (id?: Id): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const userId = id ?? getState().user.selectedProfile ?? '';
    await dispatch(
      runRead({ type: 'GET_ACTIVITY_LOG_SUMMARY', ids: { userId } }, async () => ({
        summary: await readAfterSaves(ACTIVITY_SAVES, () => service.getActivityLogSummary(userId)),
      })),
    );
    // The outcome of the read is in the state, so the state is fetched anew after the dispatch.
    // Entries are looked up by number: the id '42' becomes 42. The stored summary is only needed
    // if there is an error and no data.
    const { data, error } = getState().activityLogSummary[Number(userId)] ?? {};
    if (data || isNilOrEmpty(error)) return;
    try {
      // Shows the stored summary beside the error.
      const summary = await service.loadActivityLogSummary(userId);
      await dispatch(toAction('LOAD_ACTIVITY_LOG_SUMMARY_SUCCESS', { userId, summary }));
    } catch {
      // There is nothing older to show.
    }
  };

/** Reads the stored summary, which also works offline. */
export const loadActivityLogSummary =
  (userId: Id): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch(toAction('LOAD_ACTIVITY_LOG_SUMMARY', { userId }));
    try {
      const summary = await service.loadActivityLogSummary(userId);
      await dispatch(toAction('LOAD_ACTIVITY_LOG_SUMMARY_SUCCESS', { userId, summary }));
    } catch (error) {
      // A failed read ends in this action, and the promise still resolves.
      dispatch(toAction('LOAD_ACTIVITY_LOG_SUMMARY_FAILURE', { userId, error }));
    }
  };

interface SearchOptions {
  startDate?: string;
  endDate?: string;
  organizationGuid?: string | null;
  includeActivities?: ActivitySearch['includeActivities'];
}

/**
 * Takes `organizationGuid` out of the options, so the search has it only as
 * `hostOrganizationGuid`.
 */
const toSearch = (activityType: ActivityType, { organizationGuid, ...options }: SearchOptions): ActivitySearch => ({
  ...options,
  activityTypeId: activityTypeIds[activityType],
  hostOrganizationGuid: organizationGuid,
});

/**
 * `personGuid` is null while the viewed scout's profile is not in the state, so the same call can
 * give a different search once the profile is there.
 */
const ownSearch = ({ user, profiles }: RootState, activityType: ActivityType, options: SearchOptions = {}): ActivitySearch => ({
  ...toSearch(activityType, options),
  personGuid: profiles[user.selectedProfile ?? '']?.profile?.personGuid ?? null,
});

/** The viewed scout's activities of one type. */
export const searchActivities =
  (activityType: ActivityType, options?: SearchOptions): AppThunk<Promise<void>> =>
  (dispatch, getState) => {
    // The user and the search are fixed before the request starts. If another scout is selected
    // meanwhile, the result is still filed under this one.
    const userId = getState().user.selectedProfile ?? '';
    const searchOptions = ownSearch(getState(), activityType, options);
    return dispatch(
      runRead({ type: 'SEARCH_ACTIVITIES', ids: { userId, activityType, searchOptions }, needsToken: false }, async () => ({
        activityArray: await readAfterSaves(ACTIVITY_SAVES, () => service.searchActivities(searchOptions)),
      })),
    );
  };

/** Shows the stored list if none was read in this run. Changes nothing if no list is stored. */
export const loadActivities =
  (activityType: ActivityType): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const userId = getState().user.selectedProfile ?? '';
    try {
      const activityArray = await service.loadActivities(ownSearch(getState(), activityType));
      dispatch(toAction('LOAD_ACTIVITIES_SUCCESS', { userId, activityType, activityArray }));
    } catch {
      // The search will show whether there are any activities.
    }
  };

/** The unit's activities that the viewed scout may join. */
export const searchUnitActivitiesList = (activityType: ActivityType, options: SearchOptions): AppThunk<Promise<void>> => {
  // `includeActivities` comes after the spread, so it overrides a value from the caller. The
  // search has no `personGuid`, unlike one from `ownSearch`.
  const searchOptions = toSearch(activityType, { ...options, includeActivities: 'unit' });
  return runRead({ type: 'SEARCH_UNIT_ACTIVITIES', ids: { activityType, searchOptions }, needsToken: false }, async () => ({
    activityArray: transformUnitActivityArray(await readAfterSaves(ACTIVITY_SAVES, () => service.searchActivities(searchOptions))),
  }));
};

export const getActivityDetails =
  (activityId: Id | null = null): AppThunk<Promise<void>> =>
  async (dispatch) => {
    // A call without an id also gets here through the default. It ends as canceled, without a
    // request.
    if (activityId === null) {
      dispatch(toAction('GET_ACTIVITY_DETAILS_CANCELED', { activityId, error: fetchCanceled }));
      return;
    }
    const older = async () => ({ details: await service.loadActivityDetails(activityId) });
    await dispatch(
      runRead({ type: 'GET_ACTIVITY_DETAILS', ids: { activityId }, needsToken: false, older }, async () => ({
        details: await readAfterSaves(ACTIVITY_SAVES, () => service.getActivityDetails(activityId)),
      })),
    );
  };

/** Reads the scout's service project for the top rank. The known profile may be older than the project. */
export const getServiceProject =
  (userId: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    // A function, because the number has to be read again from the state after `getProfile` has
    // run.
    const getNumber = () => getState().profiles[userId]?.profile?.zenithProjectNumber;
    // If the profile can't be read, the number stays missing and no details are requested.
    if (!getNumber()) await dispatch(getProfile(userId)).catch(() => undefined);
    const number = getNumber();
    if (number) await dispatch(getActivityDetails(number));
  };

export const searchCamps = (searchOptions: CampSearch): AppThunk<Promise<void>> =>
  runRead({ type: 'SEARCH_CAMPS', ids: { searchOptions }, needsToken: false }, async () => ({
    campArray: await service.searchCamps(searchOptions),
  }));

/** `draft` identifies the form of a new activity. Everything that one form tries to save is one activity. */
export const saveActivity =
  (form: Activity, userInfo: UserInfo, organizationGuid: string | null, draft?: string): AppThunk<Promise<AppAction | undefined>> =>
  async (dispatch, getState) => {
    const { userId = '' } = userInfo;
    const { type } = form;
    const state = getState();
    const { online } = state.app;
    // `send` replaces this record, so a failure after that point reports what was being sent, not
    // what the form first gave.
    let record = transformForApi(form, userInfo, organizationGuid);
    if (!online) return dispatch(toAction('SAVE_ACTIVITY_CANCELED', { userId, activity: record, error: fetchCanceled, online }));
    // Ids of the activities already listed in the state. Empty if the form has no type or no list
    // was read.
    const known = (type && getActivityList(state, type).data?.map(({ id }) => id)) ?? [];
    // Uses the state from the start of the save, so selecting another scout meanwhile doesn't
    // change whose activities are searched.
    const readStored = async () => (type ? service.searchActivities(ownSearch(state, type)) : []);
    const send = async (takeUp: Awaited<ReturnType<typeof noteSave>>): Promise<void> => {
      // Called only when this save has its turn. The activity it returns is what gets sent, so the
      // record is built again from it.
      const { activity, forget } = await takeUp();
      record = transformForApi(activity, userInfo, organizationGuid);
      // Only a personal activity without an id is created. A personal one with id 12 is updated,
      // and so is a unit's activity, even without an id.
      const isCreated = record.id === undefined && record.isPersonalActivity;
      const serviceName = isCreated ? 'saveNewActivity' : 'updateActivity';
      dispatch(toAction('SAVE_ACTIVITY', { userId, activity: record, userInfo, organizationGuid, serviceName }));
      const { id, metrics } = await (isCreated ? service.saveNewActivity : service.updateActivity)(record, userInfo, organizationGuid);
      // The service may have stored an amount without returning its id. The attempt then stays noted, and the next save
      // looks for the amount first.
      if (!Object.values(metrics).flat().includes(null)) await forget?.();
      dispatch(toAction('SAVE_ACTIVITY_SUCCESS', { userId, activity: withIds(activity, id, metrics), activityType: type }));
    };
    // With an activity, notes it as being saved; without one, removes the note. A new activity has
    // no id to note it under.
    const noteUnsaved = (activity?: Activity) => {
      if (form.id != null) dispatch(toAction('NOTE_UNSAVED_ACTIVITY', { activityId: form.id, activity }));
    };
    // Noted before the first wait, so a form opened while the save is pending can already find
    // these changes.
    noteUnsaved(form);
    try {
      // Inside the `try`, so a failure to note the attempt is also reported as a failed save.
      // Nothing is sent in that case.
      const noted = await noteSave({ activity: form, userId, draft, known, readStored });
      await changeInTurn(userId, () => send(noted));
      // Callers recognize success by undefined; a canceled or failed save returns its action.
      return undefined;
    } catch (error) {
      return dispatch(toAction('SAVE_ACTIVITY_FAILURE', { userId, error, activity: record }));
    } finally {
      // A later change to the activity may already be on its way.
      if (getState().activityLogs.activityDetails.unsaved?.[String(form.id)] === form) noteUnsaved();
    }
  };

export const cleanActivityDetailsState = (): AppAction => ({ type: 'CLEAN_ACTIVITY_DETAILS' });

export const deleteActivity =
  (activity: Activity, userId: Id): AppThunk<Promise<AppAction>> =>
  async (dispatch, getState) => {
    const { online } = getState().app;
    // An activity without an id is treated like a missing connection: nothing is sent, and the
    // caller gets the canceled action.
    if (!online || !activity.id) {
      return dispatch(toAction('DELETE_ACTIVITY_CANCELED', { activity, error: fetchCanceled, online, userId }));
    }
    // A personal activity is deleted as a whole. From a unit's activity only this youth is
    // removed, so it remains for the others.
    const serviceName = activity.isPersonalActivity ? 'deleteActivity' : 'removeYouthFromActivity';
    dispatch(toAction('DELETE_ACTIVITY', { activity, serviceName }));
    try {
      const deletedActivityId = await changeInTurn(userId, () =>
        activity.isPersonalActivity ? service.deleteActivity(activity) : service.removeYouthFromActivity(activity, userId),
      );
      return dispatch(toAction('DELETE_ACTIVITY_SUCCESS', { deletedActivityId, activityType: activity.type, userId }));
    } catch (error) {
      return dispatch(toAction('DELETE_ACTIVITY_FAILURE', { error, activity, userId }));
    }
  };
