import type { RootState } from '../types';
import type { ActivityLog, ActivityLogState, LogEntry, LogShareData, LogSummary, LogType } from './types';

const NO_LOG: ActivityLogState = {};
const NO_ENTRIES: readonly LogEntry[] = [];
const NO_SUMMARY: LogSummary = {};
const NO_SHARE: LogShareData = {};

/** A log is held until the next scout's arrives: nobody may see it under the other's name. */
export const isViewedScoutsLog = ({ scoutLogs, user }: RootState, logType: LogType): boolean => {
  const owner = scoutLogs[logType]?.userId;
  return owner === undefined || !user.selectedProfile || owner === String(user.selectedProfile);
};

/** What is going on with the log: loading, saving and their errors. */
export const getLogStatus = ({ scoutLogs }: RootState, logType: ActivityLog): ActivityLogState => scoutLogs[logType] ?? NO_LOG;

export const getLogEntries = (state: RootState, logType: ActivityLog): readonly LogEntry[] =>
  (isViewedScoutsLog(state, logType) && state.scoutLogs[logType]?.entries) || NO_ENTRIES;

export const getLogSummary = (state: RootState, logType: ActivityLog): LogSummary =>
  (isViewedScoutsLog(state, logType) && state.scoutLogs[logType]?.summary) || NO_SUMMARY;

/** False until the scout's log has been seen once: it may hold anything then. */
export const isLogKnown = (state: RootState, logType: LogType): boolean =>
  isViewedScoutsLog(state, logType) && state.scoutLogs[logType]?.entries !== undefined;

export const getLogShare = ({ scoutLogs }: RootState): LogShareData => scoutLogs.shareData ?? NO_SHARE;
