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
/** The user who saved, and whom they were viewing at that time. */
type Writer = RootState['user'];

const readEvent = ({ eventId }: { eventId: EventId }, { scouts }: Writer): Read[] => [
  // The user's scouts may not have been read again yet.
  getMyScoutsEvents(undefined, scouts),
  // The first opening of an event reads its invitees anyway.
  async (dispatch, getState) => getState().events.attendance?.[eventId]?.loaded && dispatch(getEventInvitees(eventId)),
];

/** The state only holds the viewed scout's list. Another scout's list is read when it is opened. */
const readActivities = (userId: Id, activityType: ActivityType): Read[] => [
  getActivityLogSummary(userId),
  async (dispatch, getState) => String(getState().user.selectedProfile) === String(userId) && dispatch(searchActivities(activityType)),
];

/** Parents can edit their own profile while they view a scout. */
const readPeople = (_: unknown, { id, selectedProfile }: Writer): Read[] =>
  [...new Set([id, selectedProfile])].map((userId) => getProfile(userId));

/** The reads for the data that each save changes, apart from the lists of the viewed scout. */
const READS: { [Type in ActionType]?: (action: ActionOf<Type>, writer: Writer) => Read[] } = {
  UPDATE_USER_RANK_SUCCESS_REQUIREMENTS: ({ rankId, programId, userId }) => [getUserRankRequirements(userId, rankId, programId)],
  UPDATE_USER_ADVENTURE_REQUIREMENTS_SUCCESS: ({ adventureId, userId }) => [getUserAdventureRequirements(Number(adventureId), userId)],
  UPDATE_USER_MO_ELECTIVE_REQUIREMENTS_SUCCESS: ({ moElectiveId, userId }) => [getUserMoElectiveRequirements(Number(moElectiveId), userId)],
  UPDATE_USER_MERIT_BADGE_REQUIREMENTS_SUCCESS: ({ meritBadgeId, userId }) => [getUserMeritBadgeRequirements(Number(meritBadgeId), userId)],
  // An award that the user has just started arrives with the list.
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

/** Reads the data that a save has changed, for screens filled before the save ended. Each read reports its own failure. */
export const readChanged =
  (action: ActionOf<ActionType>, writer: Writer): AppThunk<Promise<unknown>> =>
  (dispatch) =>
    Promise.allSettled((READS[action.type]?.(action as never, writer) ?? []).map((read) => dispatch(read)));
