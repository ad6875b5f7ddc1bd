import { createSelector } from 'app/utils/create-selector';
import type { SummaryEntry } from '../activity-log-summary/types';
import { sortByDate } from '../advancements/list-helpers';
import type { RootState } from '../types';
import { ZENITH_ASSISTED_ACTIVITY_ID } from './activity-categories';
import type { Activity, ActivityListState, ActivityType, Id, UnitActivity } from './types';

const NO_SUMMARY: SummaryEntry = {};
const NO_LIST: ActivityListState = {};
const NO_ACTIVITIES: readonly Activity[] = [];

const viewedId = ({ user }: RootState): number => Number(user.selectedProfile ?? 0);

/** The viewed scout's totals. */
export const getSummaryEntry = (state: RootState): SummaryEntry => state.activityLogSummary[viewedId(state)] ?? NO_SUMMARY;

export const getActivityList = (state: RootState, type: ActivityType): ActivityListState =>
  state.activityLogs[viewedId(state)]?.[type] ?? NO_LIST;

/** The latest end comes first. */
const sortHistory = createSelector([(data: readonly Activity[]) => data], (data) => sortByDate([...data], 'endDateTime').reverse());

export const getActivityHistory = (state: RootState, type: ActivityType): readonly Activity[] =>
  sortHistory(getActivityList(state, type).data ?? NO_ACTIVITIES);

const findActivity = (state: RootState, type: ActivityType, id?: Id | null): Activity | undefined =>
  getActivityList(state, type).data?.find((activity) => String(activity.id) === String(id));

/** Prefers the change that is still being saved, so that the form continues from it. */
export const findActivityToEdit = (state: RootState, type: ActivityType, id?: Id | null): Activity | undefined =>
  state.activityLogs.activityDetails.unsaved?.[String(id)] ?? findActivity(state, type, id);

/** Prepares a stored activity for the form. Its category shows how the user answered the question about the top rank. */
export const withZenithAnswer = (activity: Activity): Activity => ({
  ...activity,
  isPartOfZenith: activity.categoryId === ZENITH_ASSISTED_ACTIVITY_ID ? 'yes' : 'no',
});

/** Matches unit activities for which the scout hasn't entered anything yet. */
export const youthIsNotIncluded =
  (userId: Id) =>
  ({ statusForYouths }: UnitActivity): boolean =>
    statusForYouths[userId] === undefined;
