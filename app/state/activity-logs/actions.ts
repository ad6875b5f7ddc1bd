/*
 * Declares the fields of the actions that read, save and delete activities. The reads get their
 * types from `ReadActions`, given the fields of the request and those of the answer. Saves and
 * deletes are written out by hand, because their failed and cancelled outcomes also carry the
 * record concerned.
 */
import type { ActivitySummary } from '../activity-log-summary/types';
import type { Camp } from '../camp-locations/types';
import type { NoFields, ReadActions } from '../read-actions';
import type { ActivitySearch, CampSearch } from './service';
import type { Activity, ActivityType, Id, SavedActivityType, ServiceActivity, UnitActivity, UserInfo } from './types';

interface OfScout {
  userId: Id;
}

interface Search<Type, Options> {
  activityType: Type;
  searchOptions: Options;
}

type Summary = { summary: ActivitySummary; fetchDate?: Date | null };
/** The record that is sent to the service and the one that comes back have only the id in common. */
type SentRecord = { id?: Id; activityTypeId?: number; name?: string | null };

export interface ActivityActions
  extends
    ReadActions<'GET_ACTIVITY_LOG_SUMMARY', OfScout, Summary>,
    ReadActions<'LOAD_ACTIVITY_LOG_SUMMARY', OfScout, Summary>,
    ReadActions<'SEARCH_ACTIVITIES', OfScout & Search<ActivityType, ActivitySearch>, { activityArray: Activity[] }>,
    ReadActions<'SEARCH_UNIT_ACTIVITIES', Search<ActivityType, ActivitySearch>, { activityArray: UnitActivity[] }>,
    ReadActions<'GET_ACTIVITY_DETAILS', { activityId: Id | null }, { details: ServiceActivity }>,
    ReadActions<'SEARCH_CAMPS', { searchOptions: CampSearch }, { campArray: Camp[] }> {
  /**
   * Stands alone in this interface, without a start or failure type, as does the next one.
   */
  LOAD_ACTIVITY_DETAILS_SUCCESS: { activityId: Id; details: ServiceActivity };
  LOAD_ACTIVITIES_SUCCESS: OfScout & { activityType: ActivityType; activityArray: Activity[] };
  /** Without `activity`, no change of this activity is being saved any more. */
  NOTE_UNSAVED_ACTIVITY: { activityId: Id; activity?: Activity };
  /**
   * `serviceName` is limited to three names, so a save with another one doesn't compile.
   */
  SAVE_ACTIVITY: OfScout & {
    activity: SentRecord;
    userInfo: UserInfo;
    organizationGuid: string | null;
    serviceName: 'saveNewActivity' | 'updateActivity' | 'updateZenithService';
  };
  /**
   * Of the activity, only the id is sure to be typed here, and even that may be absent, as may
   * `activityType`. A handler can't read the saved values from this action.
   */
  SAVE_ACTIVITY_SUCCESS: OfScout & { activity: { id?: Id }; activityType?: SavedActivityType };
  SAVE_ACTIVITY_FAILURE: OfScout & { activity: SentRecord; error: unknown };
  SAVE_ACTIVITY_CANCELED: OfScout & { activity: SentRecord; error: unknown; online: boolean };
  /**
   * The start has no `userId` of its own, while its three outcomes require one.
   */
  DELETE_ACTIVITY: { activity: Activity; serviceName: 'deleteActivity' | 'removeYouthFromActivity' };
  /**
   * Carries the id alone, whereas the failed and cancelled outcomes carry the whole activity.
   */
  DELETE_ACTIVITY_SUCCESS: OfScout & { deletedActivityId: Id; activityType?: SavedActivityType };
  DELETE_ACTIVITY_FAILURE: OfScout & { activity: Activity; error: unknown };
  DELETE_ACTIVITY_CANCELED: OfScout & { activity: Activity; error: unknown; online: boolean };
  CLEAN_ACTIVITY_DETAILS: NoFields;
}
