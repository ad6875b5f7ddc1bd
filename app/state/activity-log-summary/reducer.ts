import { digestReducerObject } from '../reducer-tables';
import type { ActionWith } from '../types';
import type { ActivityLogSummaryState, ActivitySummary, SummaryEntry } from './types';

type Action = ActionWith<{
  userId: string;
  summary: ActivitySummary & { memberId?: unknown; fullName?: unknown };
  fetchDate: Date | null;
  error: SummaryEntry['error'];
}>;

export const initialState: ActivityLogSummaryState = { data: {} };

const change =
  (fieldsOf: (action: Action) => SummaryEntry) =>
  (state: ActivityLogSummaryState, action: Action): ActivityLogSummaryState => {
    const userId = Number(action.userId);
    return { ...state, [userId]: { ...state[userId], ...fieldsOf(action) } };
  };

const start = change(() => ({ isSuccess: false, loading: true, error: {} }));
const receive = change(({ summary: { memberId: _, fullName: __, ...data }, fetchDate }) => ({
  data,
  fetchDate,
  loading: false,
  isSuccess: true,
}));
const fail = change(({ error }) => ({ loading: false, error }));

export const activityLogSummaryReducer = digestReducerObject<ActivityLogSummaryState>(
  {
    GET_ACTIVITY_LOG_SUMMARY: start,
    GET_ACTIVITY_LOG_SUMMARY_SUCCESS: receive,
    GET_ACTIVITY_LOG_SUMMARY_FAILURE: fail,
    LOAD_ACTIVITY_LOG_SUMMARY: start,
    LOAD_ACTIVITY_LOG_SUMMARY_SUCCESS: receive,
    LOAD_ACTIVITY_LOG_SUMMARY_FAILURE: fail,
  },
  initialState,
);
