import { digestReducerObject } from '../reducer-tables';
import type { ProfilesState } from './types';

export const initialState: ProfilesState = {};

export const profilesReducer = digestReducerObject<ProfilesState>({}, initialState);
