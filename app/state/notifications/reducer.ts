import { digestReducerObject } from '../reducer-tables';
import type { NotificationsState } from './types';

export const initialState: NotificationsState = {};

export const notificationsReducer = digestReducerObject<NotificationsState>({}, initialState);
