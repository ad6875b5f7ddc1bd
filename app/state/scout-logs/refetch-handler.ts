/*
 * Connects the record store and other tabs to the log thunks: a reader that needs a fresh log
 * starts a fetch, and a log change in another tab is followed here.
 */
import { otherTabs } from 'app/platform/other-tabs';
import type { RefetchHandler } from 'app/services/record-store';
import { storage } from 'app/services/storage';
import type { AppDispatch } from '../types';
import { LOG_KEYS } from './service';
import { followLogChange, getScoutLogs } from './thunks';
import type { LogType } from './types';

/** The fetch fills the state and the device itself, so a waiting reader only learns whether it succeeded. */
export const addLogRefetchHandlers = (dispatch: AppDispatch): void => {
  const refetch: RefetchHandler = (params, resolve, reject) => {
    // Offline or without parameters, the reader is refused at once and no fetch starts.
    if (!params?.online) {
      reject?.();
      return;
    }
    dispatch(getScoutLogs(String(params.id), params.logType as LogType)).then(
      (isFetched) => (isFetched ? resolve?.() : reject?.()),
      (error: unknown) => reject?.(error),
    );
  };
  // One handler serves all log types, since `params.logType` tells it which log to fetch.
  for (const { key } of Object.values(LOG_KEYS)) storage.refetchHandlers[key] = refetch;
  otherTabs.onLogChange(({ userId, logType }) => void dispatch(followLogChange(userId, logType as LogType)));
};
