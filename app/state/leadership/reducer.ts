import { digestReducerObject } from '../reducer-tables';
import type { LeadershipState } from './types';

export const initialState: LeadershipState = { loading: false, history: [], error: null };

export const leadershipReducer = digestReducerObject<LeadershipState>({}, initialState);
