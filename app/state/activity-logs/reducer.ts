import { digestReducerObject } from '../reducer-tables';
import type { ActivityLogsState } from './types';

export const initialState: ActivityLogsState = { activityDetails: { details: {} } };

export const activityLogsReducer = digestReducerObject<ActivityLogsState>({}, initialState);
