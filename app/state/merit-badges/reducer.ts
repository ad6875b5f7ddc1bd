import { digestReducerObject } from '../reducer-tables';
import type { MeritBadgesState } from './types';

export const initialState: MeritBadgesState = { all: { loading: false, entries: [] }, favorites: [] };

export const meritBadgesReducer = digestReducerObject<MeritBadgesState>({}, initialState);
