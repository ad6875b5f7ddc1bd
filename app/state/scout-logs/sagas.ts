import { put, select, takeEvery } from 'redux-saga/effects';
import { APP_OFFLINE_FETCH_FINISH, APP_OFFLINE_FETCH_INCREASE, APP_OFFLINE_QUEUE_EMPTY } from '../app/actions';
import type { AppAction, RootState } from '../types';
import { getScoutLogs } from './thunks';
import type { ActivityLog } from './types';

const LOGS: readonly ActivityLog[] = ['hiking', 'service', 'camping', 'longCruise'];

/** Reads the logs whose entries were waiting for the network again, to show them as the service has stored them. */
function* refreshSentLogs() {
  const { app, scoutLogs: logs }: RootState = yield select((state: RootState) => state);
  if (app.offlineLoading) return;
  for (const logType of LOGS) {
    const { userId, entries = [] } = logs[logType] ?? {};
    if (userId && entries.some(({ waiting }) => waiting)) yield put(getScoutLogs(userId, logType) as unknown as AppAction);
  }
}

export function* sentLogsWatcher() {
  yield takeEvery([APP_OFFLINE_FETCH_FINISH, APP_OFFLINE_FETCH_INCREASE, APP_OFFLINE_QUEUE_EMPTY], refreshSentLogs);
}
