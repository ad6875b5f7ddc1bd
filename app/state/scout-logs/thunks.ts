import { isEnabled } from 'app/config/feature-flags';
import { isMosselTrevana } from '../advancements/program-rules';
import { settleKeptPayments } from '../payments/kept-payments';
import { readAfterSaves, saving } from '../offline/fresh-reads';
import { newDraft } from '../offline/lost-attempts';
import { canFetch, fetchCanceled, toAction } from '../read-guard';
import type { AppThunk, RootState } from '../types';
import type { ScoutLogActions } from './actions';
import { changeInTurn, logSaves, noteRepeated } from './log-saves';
import { getLogEntries } from './selectors';
import * as service from './service';
import type { LogAction, LogContent, LogForm } from './service';
import type { ActivityLog, LogEntry, LogType, UnitAmount } from './types';

const knowPayments = async (dispatch: Parameters<AppThunk>[0], content: LogContent): Promise<void> => {
  // Applies what the device knows about payments first, so that a paid charge doesn't look open for a moment.
  if ('extra' in content) await dispatch(settleKeptPayments(content.extra));
};

const readLog = (userId: string, logType: LogType): Promise<LogContent> =>
  readAfterSaves(logSaves(userId), () => service.getScoutLogs(userId, logType));

/** Fetches the log from the service. Never rejects: the state shows the result. */
export const getScoutLogs =
  (userId: string, logType: LogType): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const state = getState();
    const ids = { logType, userId };
    if (!canFetch(state)) {
      dispatch(toAction('GET_SCOUT_LOGS_CANCELED', { ...ids, error: fetchCanceled }));
      return false;
    }
    dispatch(toAction('GET_SCOUT_LOGS', { ...ids }));
    try {
      const content = await readLog(userId, logType);
      await knowPayments(dispatch, content);
      dispatch(toAction('GET_SCOUT_LOGS_SUCCESS', { ...content, ...ids }));
      return true;
    } catch (error) {
      dispatch(toAction('GET_SCOUT_LOGS_FAILURE', { ...ids, error }));
      return false;
    }
  };

/** Shows the stored log, and also fetches it if it is old or missing. */
export const loadScoutLogs =
  (userId: string, logType: LogType): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { app, scoutLogs } = getState();
    const ids = { logType, userId };
    const fetchesBefore = scoutLogs[logType]?.fetches ?? 0;
    dispatch(toAction('LOAD_SCOUT_LOGS', { ...ids }));
    try {
      const content = await readAfterSaves(logSaves(userId), () => service.loadScoutLogs(userId, logType, app.online));
      await knowPayments(dispatch, content);
      await dispatch(toAction('LOAD_SCOUT_LOGS_SUCCESS', { ...content, ...ids, fetchesBefore }));
    } catch (error) {
      dispatch(toAction('LOAD_SCOUT_LOGS_FAILURE', { ...ids, error }));
    }
  };

/**
 * Runs after a write that failed here, or that was made in another tab. Messages about the user's own work stay on the
 * screen.
 */
const rereadScoutLogs =
  (userId: string, logType: LogType): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (!canFetch(getState())) return;
    const content = await readLog(userId, logType).catch(() => undefined);
    if (!content) return;
    await knowPayments(dispatch, content);
    await dispatch(toAction('LOAD_SCOUT_LOGS_SUCCESS', { ...content, logType, userId }));
  };

/** Another tab has written to the log, so reads of it that are under way here are repeated, and the screen is updated. */
export const followLogChange =
  (userId: string, logType: LogType): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    await saving(logSaves(userId), async () => undefined);
    if (getState().scoutLogs[logType]?.userId !== userId) return;
    await dispatch(canFetch(getState()) ? rereadScoutLogs(userId, logType) : loadScoutLogs(userId, logType));
  };

export type SaveOutcome = 'sent' | 'waiting';

/** Resolves to whether the service has the entry yet. Rejects after a failure, so that the steps after a save don't run. */
export const setScoutLogs =
  (userId: string, logType: LogType, action: LogAction, form: LogForm, draft = newDraft()): AppThunk<Promise<SaveOutcome>> =>
  async (dispatch, getState) => {
    const ids = { logType, userId };
    dispatch(toAction('SET_SCOUT_LOGS', { ...ids }));
    try {
      const known = getLogEntries(getState(), logType as ActivityLog).map(({ id }) => id);
      if (action === 'create') await noteRepeated(userId, logType, form, draft, known);
      const { response, isWaiting } = await changeInTurn(userId, logType, () =>
        service.setScoutLogs(userId, logType, action, form, !getState().app.online, { draft, known }),
      );
      if (isWaiting) await dispatch(loadScoutLogs(userId, logType));
      dispatch(toAction('SET_SCOUT_LOGS_SUCCESS', { ...ids, response }));
      return isWaiting ? 'waiting' : 'sent';
    } catch (error) {
      dispatch(toAction('SET_SCOUT_LOGS_FAILURE', { saveError: 'defaultError', ...ids, error }));
      void dispatch(rereadScoutLogs(userId, logType));
      return Promise.reject('defaultError');
    }
  };

const findEntry = ({ scoutLogs }: RootState, logType: LogType, id: number | string): LogEntry | undefined =>
  logType === 'payment' ? undefined : scoutLogs[logType]?.entries?.find((entry) => entry.id === id);

export const deleteScoutLogs =
  (userId: string, logType: LogType, entryId: number | string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { waiting } = findEntry(getState(), logType, entryId) ?? {};
    dispatch(toAction('DELETE_SCOUT_LOGS', { logType }));
    try {
      await changeInTurn(userId, logType, () => service.deleteScoutLogs(userId, logType, entryId, !getState().app.online, waiting));
    } catch (error) {
      dispatch(toAction('DELETE_SCOUT_LOGS_FAILURE', { saveError: 'defaultError', logType, error }));
      await dispatch(rereadScoutLogs(userId, logType));
      return;
    }
    dispatch(toAction('DELETE_SCOUT_LOGS_SUCCESS', { logType, entryId }));
    if (getState().app.online) await dispatch(getScoutLogs(userId, logType));
    else await dispatch(loadScoutLogs(userId, logType));
  };

/** Requests a picture of these amounts. */
export const setScoutLogsShare = (
  logType: ActivityLog,
  shareType: ScoutLogActions['SCOUT_LOGS_SHARE']['shareType'],
  title: string,
  message: string,
  total: UnitAmount[],
) => toAction('SCOUT_LOGS_SHARE', { logType, shareType, title, message, total });

export const setScoutLogsShareImage = (picture: string) => toAction('SET_SCOUT_LOGS_SHARE_IMAGE', { picture });

/** The logs that a scout keeps. Only the sea programme has long cruises. */
const logsOf = ({ profiles, user }: RootState, userId = String(user.selectedProfile ?? '')) => {
  const hasCruises =
    isEnabled('advancements.longCruiseLogs.panel') && profiles[userId]?.programs?.some(({ programCode }) => isMosselTrevana(programCode));
  const logTypes: ActivityLog[] = ['hiking', 'service', 'camping', ...(hasCruises ? (['longCruise'] as const) : [])];
  return logTypes.map((logType) => [userId, logType] as const);
};

const loadAllScoutLogs =
  (userId?: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    await Promise.all(logsOf(getState(), userId).map((log) => dispatch(loadScoutLogs(...log))));
  };

/** Fetches all logs. If that fails, shows the stored ones. */
export const getAllScoutLogs =
  (userId?: string): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const fetched = await Promise.all(logsOf(getState(), userId).map((log) => dispatch(getScoutLogs(...log))));
    if (fetched.includes(false)) await dispatch(loadAllScoutLogs(userId));
  };
