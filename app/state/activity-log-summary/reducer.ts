/*
 * Keeps the loading state and activity totals of each scout in an entry under the user id,
 * directly on the state object. The `GET_` and `LOAD_` actions share the same three handlers, so
 * both kinds of read write to the same entry.
 */
import { digestReducerObject } from '../reducer-tables';
import type { FieldsOf } from '../action-types';
import type { ActivityLogSummaryState, ActivitySummary, SummaryEntry } from './types';

export const initialState: ActivityLogSummaryState = { data: {} };

const change =
  <Fields extends FieldsOf<'GET_ACTIVITY_LOG_SUMMARY'>>(fieldsOf: (fields: Fields) => SummaryEntry) =>
  (state: ActivityLogSummaryState, action: Fields): ActivityLogSummaryState => {
    // Ids must be numeric: others would all become NaN and share one entry.
    const userId = Number(action.userId);
    // Fields that a handler doesn't name keep their values, so a reload or a failure leaves the
    // earlier `data` and `fetchDate` in place.
    return { ...state, [userId]: { ...state[userId], ...fieldsOf(action) } };
  };

/** The service also sends the person's id and name. Only the totals are kept. */
const withoutPerson = (summary: ActivitySummary & { memberId?: unknown; fullName?: unknown }): ActivitySummary => {
  const { memberId: _, fullName: __, ...totals } = summary;
  return totals;
};

const start = change(() => ({ isSuccess: false, loading: true, error: {} }));
const receive = change(({ summary, fetchDate }: FieldsOf<'GET_ACTIVITY_LOG_SUMMARY_SUCCESS'>) => ({
  data: withoutPerson(summary),
  fetchDate,
  loading: false,
  isSuccess: true,
}));
/**
 * `isSuccess` is still false from `start`.
 */
const fail = change(({ error }: FieldsOf<'GET_ACTIVITY_LOG_SUMMARY_FAILURE'>) => ({ loading: false, error }));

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
