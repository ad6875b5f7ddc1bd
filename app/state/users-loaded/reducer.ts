import { digestReducerObject } from '../reducer-tables';
import type { UsersLoadedState } from './types';

export const initialState: UsersLoadedState = {};

export const usersLoadedReducer = digestReducerObject<UsersLoadedState>({}, initialState);
