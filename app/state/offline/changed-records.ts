import type { ActionOf, ActionType } from '../action-types';
import type { ActivityType, Id } from '../activity-logs/types';
import { getActivityDetails, getActivityLogSummary, searchActivities } from '../activity-logs/thunks';
import { getUserAdventureRequirements } from '../adventures/thunks';
import { getUserAwardRequirements } from '../awards/thunks';
import { getEventInvitees, getMyScoutsEvents } from '../events/thunks';
import type { EventId } from '../events/types';
import { getUserMeritBadgeRequirements } from '../merit-badges/thunks';
import { getUserMoElectiveRequirements } from '../mo-electives/thunks';
import { getOrganizationProfile } from '../organizations/thunks';
import { getProfile } from '../profiles/thunks';
import { getUserRankRequirements } from '../ranks/thunks';
import { followLogChange } from '../scout-logs/thunks';
import type { AppThunk, RootState } from '../types';
import { getMyScouts } from '../user/my-scouts-thunks';

type Read = AppThunk<Promise<unknown>>;
/** The one who saved, with what he looked at then. */
type Writer = RootState['user'];

const readEvent = ({ eventId }: { eventId: EventId }, { scouts }: Writer): Read[] => [
  // His scouts may not be read again yet.
  getMyScoutsEvents(undefined, scouts),
  // Who is invited is read when the event is opened for the first time.
  async (dispatch, getState) => getState().events.attendance?.[eventId]?.loaded && dispatch(getEventInvitees(eventId)),
];

/** The list is that of the scout in view; another one's is read when it's opened. */
const readActivities = (userId: Id, activityType: ActivityType): Read[] => [
  getActivityLogSummary(userId),
  async (dispatch, getState) => String(getState().user.selectedProfile) === String(userId) && dispatch(searchActivities(activityType)),
];

/** A parent may edit himself while he looks at a scout. */
const readPeople = (_: unknown, { id, selectedProfile }: Writer): Read[] =>
  [...new Set([id, selectedProfile])].map((userId) => getProfile(userId));

/** What each save has changed, beside the lists of the scout in view. */
const READS: { [Type in ActionType]?: (action: ActionOf<Type>, writer: Writer) => Read[] } = {
  UPDATE_USER_RANK_SUCCESS_REQUIREMENTS: ({ rankId, programId, userId }) => [getUserRankRequirements(userId, rankId, programId)],
  UPDATE_USER_ADVENTURE_REQUIREMENTS_SUCCESS: ({ adventureId, userId }) => [getUserAdventureRequirements(Number(adventureId), userId)],
  UPDATE_USER_MO_ELECTIVE_REQUIREMENTS_SUCCESS: ({ moElectiveId, userId }) => [getUserMoElectiveRequirements(Number(moElectiveId), userId)],
  UPDATE_USER_MERIT_BADGE_REQUIREMENTS_SUCCESS: ({ meritBadgeId, userId }) => [getUserMeritBadgeRequirements(Number(meritBadgeId), userId)],
  // One that he has just begun comes with the list.
  UPDATE_USER_AWARD_REQUIREMENTS_SUCCESS: ({ awardId, userAwardId, userId }) =>
    userAwardId ? [getUserAwardRequirements(Number(awardId), userAwardId, undefined, userId)] : [],
  UPDATE_EVENT_INVITEES_SUCCESS: readEvent,
  UPDATE_EVENT_RSVP_SUCCESS: readEvent,
  UPDATE_EVENT_ADVANCEMENT_SUCCESS: readEvent,
  SET_SCOUT_LOGS_SUCCESS: ({ logType, userId }) => [followLogChange(userId, logType)],
  DELETE_SCOUT_LOGS_SUCCESS: ({ logType }, { selectedProfile }) => [followLogChange(String(selectedProfile), logType)],
  SAVE_ACTIVITY_SUCCESS: ({ activity, activityType, userId }) => {
    if (activityType === 'zenithServiceProject') return [getProfile(userId), getActivityDetails(activity.id)];
    return activityType ? readActivities(userId, activityType) : [];
  },
  DELETE_ACTIVITY_SUCCESS: ({ activityType, userId }) => (activityType ? readActivities(userId, activityType as ActivityType) : []),
  'profile/UPDATE_PROFILE_SUCCESS': readPeople,
  UPDATE_PROFILE_PICTURE_SUCCESS: readPeople,
  PARENT_CONNECT_SCOUT_SUCCESS: () => [getMyScouts()],
  PUT_ORGANIZATION_PROFILE_SUCCESS: ({ organizationGuid }) => [getOrganizationProfile(organizationGuid)],
};

/** Reads what a save has changed for screens that were filled before it ended. Each read tells of its own failure. */
export const readChanged =
  (action: ActionOf<ActionType>, writer: Writer): AppThunk<Promise<unknown>> =>
  (dispatch) =>
    Promise.allSettled((READS[action.type]?.(action as never, writer) ?? []).map((read) => dispatch(read)));
