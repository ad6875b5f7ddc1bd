import type { ActivityLog, LogShareData } from './types';

export const LOAD_SCOUT_LOGS = 'LOAD_SCOUT_LOGS';
export const LOAD_SCOUT_LOGS_SUCCESS = 'LOAD_SCOUT_LOGS_SUCCESS';
export const LOAD_SCOUT_LOGS_FAILURE = 'LOAD_SCOUT_LOGS_FAILURE';
export const GET_SCOUT_LOGS = 'GET_SCOUT_LOGS';
export const GET_SCOUT_LOGS_SUCCESS = 'GET_SCOUT_LOGS_SUCCESS';
export const GET_SCOUT_LOGS_FAILURE = 'GET_SCOUT_LOGS_FAILURE';
export const GET_SCOUT_LOGS_CANCELED = 'GET_SCOUT_LOGS_CANCELED';
export const SET_SCOUT_LOGS = 'SET_SCOUT_LOGS';
export const SET_SCOUT_LOGS_SUCCESS = 'SET_SCOUT_LOGS_SUCCESS';
export const SET_SCOUT_LOGS_FAILURE = 'SET_SCOUT_LOGS_FAILURE';
export const DELETE_SCOUT_LOGS = 'DELETE_SCOUT_LOGS';
export const DELETE_SCOUT_LOGS_SUCCESS = 'DELETE_SCOUT_LOGS_SUCCESS';
export const DELETE_SCOUT_LOGS_FAILURE = 'DELETE_SCOUT_LOGS_FAILURE';
export const SET_SCOUT_LOGS_SHARE_IMAGE = 'SET_SCOUT_LOGS_SHARE_IMAGE';
export const SET_SCOUT_LOGS_SHARE = 'SCOUT_LOGS_SHARE';

type ShareType = NonNullable<LogShareData['shareType']>;
type Total = NonNullable<LogShareData['total']>;

/** Asks for a picture of these amounts. */
export const setScoutLogsShare = (logType: ActivityLog, shareType: ShareType, title: string, message: string, total: Total) => ({
  type: SET_SCOUT_LOGS_SHARE,
  logType,
  shareType,
  title,
  message,
  total,
});

export const setScoutLogsShareImage = (picture: string) => ({ type: SET_SCOUT_LOGS_SHARE_IMAGE, picture });
