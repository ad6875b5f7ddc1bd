import { digestReducerObject } from '../reducer-tables';
import type { ActivityLogSummaryState } from './types';

export const initialState: ActivityLogSummaryState = { data: {} };

export const activityLogSummaryReducer = digestReducerObject<ActivityLogSummaryState>({}, initialState);
