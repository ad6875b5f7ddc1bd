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

/** The same with the change that is on its way, from which a form goes on. */
export const findActivityToEdit = (state: RootState, type: ActivityType, id?: Id | null): Activity | undefined =>
  state.activityLogs.activityDetails.unsaved?.[String(id)] ?? findActivity(state, type, id);

/** A stored activity as the form opens it: its category tells how the top-rank question was answered. */
export const withZenithAnswer = (activity: Activity): Activity => ({
  ...activity,
  isPartOfZenith: activity.categoryId === ZENITH_ASSISTED_ACTIVITY_ID ? 'yes' : 'no',
});

/** What the unit did and the scout has not told of yet. */
export const youthIsNotIncluded =
  (userId: Id) =>
  ({ statusForYouths }: UnitActivity): boolean =>
    statusForYouths[userId] === undefined;
