import type { RootState } from '../types';
import type { ActivityLog, ActivityLogState, LogEntry, LogShareData, LogSummary, LogType } from './types';

const NO_LOG: ActivityLogState = {};
const NO_ENTRIES: readonly LogEntry[] = [];
const NO_SUMMARY: LogSummary = {};
const NO_SHARE: LogShareData = {};

/**
 * A scout's log stays in the state until the next scout's log arrives. Until then, it must not appear under the next scout's
 * name.
 */
export const isViewedScoutsLog = ({ scoutLogs, user }: RootState, logType: LogType): boolean => {
  const owner = scoutLogs[logType]?.userId;
  return owner === undefined || !user.selectedProfile || owner === String(user.selectedProfile);
};

/** Whether the log is being loaded or saved, and the errors of both. */
export const getLogStatus = ({ scoutLogs }: RootState, logType: ActivityLog): ActivityLogState => scoutLogs[logType] ?? NO_LOG;

export const getLogEntries = (state: RootState, logType: ActivityLog): readonly LogEntry[] =>
  (isViewedScoutsLog(state, logType) && state.scoutLogs[logType]?.entries) || NO_ENTRIES;

export const getLogSummary = (state: RootState, logType: ActivityLog): LogSummary =>
  (isViewedScoutsLog(state, logType) && state.scoutLogs[logType]?.summary) || NO_SUMMARY;

/** False until the scout's log has been read once, because its content is unknown before that. */
export const isLogKnown = (state: RootState, logType: LogType): boolean =>
  isViewedScoutsLog(state, logType) && state.scoutLogs[logType]?.entries !== undefined;

export const getLogShare = ({ scoutLogs }: RootState): LogShareData => scoutLogs.shareData ?? NO_SHARE;
