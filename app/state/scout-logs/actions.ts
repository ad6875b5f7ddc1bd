import type { Charge } from '../payments/types';
import type { ActivityLog, ActivityLogState, LogEntry, LogShareData, LogType, PaymentLogState, UnitAmount } from './types';

interface OfLog {
  logType: LogType;
  userId: string;
}

/** The fields of a log. The payment log has charges as entries, and no summary. */
export type LogFields = Omit<ActivityLogState & PaymentLogState, 'entries'> & { entries?: LogEntry[] | Charge[] };
type Content = Pick<LogFields, 'entries' | 'summary' | 'extra' | 'balanceDetails' | 'fetchDate'>;
interface Failed {
  error: unknown;
}
interface SaveFailed extends Failed {
  saveError: string;
}

export interface ScoutLogActions {
  LOAD_SCOUT_LOGS: OfLog;
  /** `fetchesBefore`: how many fetches had filled the log when the read from the device began. */
  LOAD_SCOUT_LOGS_SUCCESS: OfLog & Content & { fetchesBefore?: number };
  LOAD_SCOUT_LOGS_FAILURE: OfLog & Failed;
  GET_SCOUT_LOGS: OfLog;
  GET_SCOUT_LOGS_SUCCESS: OfLog & Content;
  GET_SCOUT_LOGS_FAILURE: OfLog & Failed;
  GET_SCOUT_LOGS_CANCELED: OfLog & Failed;
  SET_SCOUT_LOGS: OfLog;
  SET_SCOUT_LOGS_SUCCESS: OfLog & { response?: unknown };
  SET_SCOUT_LOGS_FAILURE: OfLog & SaveFailed;
  DELETE_SCOUT_LOGS: { logType: LogType };
  DELETE_SCOUT_LOGS_SUCCESS: { logType: LogType; entryId?: number | string };
  DELETE_SCOUT_LOGS_FAILURE: { logType: LogType } & SaveFailed;
  SCOUT_LOGS_SHARE: {
    logType: ActivityLog;
    shareType: NonNullable<LogShareData['shareType']>;
    title: string;
    message: string;
    total: UnitAmount[];
  };
  SET_SCOUT_LOGS_SHARE_IMAGE: { picture: string };
}
