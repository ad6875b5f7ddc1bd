/*
 * Names the steps of reading leadership positions, GET for the service and LOAD for storage, and
 * derives the action types from the two base names.
 */
import type { NoFields, ReadActions } from '../read-actions';
import type { LeadershipPosition } from './types';

export const LEADERSHIP_HISTORY_THUNK = 'LEADERSHIP_HISTORY_THUNK';

export const GET_LEADERSHIP_HISTORY = 'GET_LEADERSHIP_HISTORY';
export const GET_LEADERSHIP_HISTORY_SUCCESS = 'GET_LEADERSHIP_HISTORY_SUCCESS';
export const GET_LEADERSHIP_HISTORY_FAILURE = 'GET_LEADERSHIP_HISTORY_FAILURE';
export const GET_LEADERSHIP_HISTORY_CANCELED = 'GET_LEADERSHIP_HISTORY_CANCELED';
export const LOAD_LEADERSHIP_HISTORY = 'LOAD_LEADERSHIP_HISTORY';
export const LOAD_LEADERSHIP_HISTORY_SUCCESS = 'LOAD_LEADERSHIP_HISTORY_SUCCESS';
export const LOAD_LEADERSHIP_HISTORY_FAILURE = 'LOAD_LEADERSHIP_HISTORY_FAILURE';

/**
 * A success may come without `userId`; the reducer then takes the list as that of the viewed
 * youth. Without `expiredDate` it keeps the date it already has.
 */
export type LeadershipActions = ReadActions<
  'GET_LEADERSHIP_HISTORY' | 'LOAD_LEADERSHIP_HISTORY',
  NoFields,
  { leadershipPositions: LeadershipPosition[]; userId?: string; expiredDate?: number }
>;
