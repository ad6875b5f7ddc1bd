/*
 * Turns the scout-log actions into new state trees without changing the old one. Each handler
 * replaces fields of one log, or of the share data, through `setLog` or `setShare`. Content that
 * was read goes in only if its scout is still viewed. `fetches` counts the answers taken from the
 * service, so that a slower read of the device can't overwrite them. Failures leave the entries in
 * place.
 */
import { errorCode } from 'app/services/http-errors';
import type { HandlerTable } from '../reducer-tables';
import type { RootState } from '../types';
import type { ActionOf } from '../action-types';
import type { LogFields } from './actions';
import type { LogShareData, LogType } from './types';

interface LogAction {
  logType: LogType;
  userId?: string;
}

const setLog = (tree: RootState, { logType }: LogAction, fields: Partial<LogFields>): RootState => ({
  ...tree,
  scoutLogs: { ...tree.scoutLogs, [logType]: { ...tree.scoutLogs?.[logType], ...fields } },
});

const setShare = (tree: RootState, fields: LogShareData): RootState => ({
  ...tree,
  scoutLogs: { ...tree.scoutLogs, shareData: { ...tree.scoutLogs?.shareData, ...fields } },
});

const codeOf = (error: unknown): string => String(errorCode(error));

/** Another scout may have been opened while the answer was on its way. */
const isForViewedScout = ({ user }: RootState, { userId }: LogAction): boolean =>
  !user?.selectedProfile || userId === undefined || String(user.selectedProfile) === String(userId);

/**
 * Lists each field even if the action lacks it, so an `extra` of the last content is overwritten
 * with undefined and not kept.
 */
const contentOf = ({
  userId,
  entries,
  summary,
  extra,
  balanceDetails,
  fetchDate,
}: ActionOf<'GET_SCOUT_LOGS_SUCCESS' | 'LOAD_SCOUT_LOGS_SUCCESS'>): Partial<LogFields> => ({
  userId,
  entries,
  summary,
  extra,
  balanceDetails,
  fetchDate,
});

const fetchesOf = ({ scoutLogs }: RootState, { logType }: LogAction): number => scoutLogs?.[logType]?.fetches ?? 0;

/** Removes the entry at once. The totals follow with the next fetch, but are cleared at once if no entry is left. */
const withoutEntry = ({ scoutLogs }: RootState, { logType, entryId }: LogAction & { entryId?: number | string }): Partial<LogFields> => {
  // Payments and actions without an `entryId` change no entries. Ids are compared strictly, so the
  // string '7' wouldn't remove the entry 7.
  const entries = logType === 'payment' || entryId === undefined ? undefined : scoutLogs?.[logType]?.entries;
  if (!entries) return {};
  const left = entries.filter(({ id }) => id !== entryId);
  return { entries: left, ...(left.length === 0 ? { summary: {} } : {}) };
};

/**
 * Starting a save or a deletion clears the result of the last one.
 */
const saving = { saving: true, saveError: null, saved: false };
const saved = { saving: false, saveError: null, saved: true };

/** Handlers of the scout-log actions; they write only under `scoutLogs`. */
export const scoutLogsRootHandlers: HandlerTable<RootState> = {
  LOAD_SCOUT_LOGS_SUCCESS: (tree, action) => {
    // If the load began at 2 fetches and a fetch has raised that to 3, the device's older copy is
    // dropped. Without `fetchesBefore`, only the scout is checked.
    const isOutdated = action.fetchesBefore !== undefined && action.fetchesBefore !== fetchesOf(tree, action);
    return isOutdated || !isForViewedScout(tree, action) ? tree : setLog(tree, action, contentOf(action));
  },
  LOAD_SCOUT_LOGS_FAILURE: (tree, action) => setLog(tree, action, { fetchDate: null }),

  GET_SCOUT_LOGS: (tree, action) => setLog(tree, action, { loading: true, error: null }),
  GET_SCOUT_LOGS_SUCCESS: (tree, action) => {
    const ended = { loading: false, error: null };
    // `loading` must end here too, or the log would seem to load forever, since the answer's
    // content is dropped.
    if (!isForViewedScout(tree, action)) return setLog(tree, action, ended);
    return setLog(tree, action, { ...contentOf(action), ...ended, fetches: fetchesOf(tree, action) + 1 });
  },
  GET_SCOUT_LOGS_FAILURE: (tree, action) => setLog(tree, action, { loading: false, error: codeOf(action.error) }),

  SET_SCOUT_LOGS: (tree, action) => setLog(tree, action, saving),
  SET_SCOUT_LOGS_SUCCESS: (tree, action) => setLog(tree, action, saved),
  SET_SCOUT_LOGS_FAILURE: (tree, action) => setLog(tree, action, { saving: false, saveError: action.saveError, saved: false }),

  DELETE_SCOUT_LOGS: (tree, action) => setLog(tree, action, saving),
  DELETE_SCOUT_LOGS_SUCCESS: (tree, action) =>
    setLog(tree, action, { ...saved, loading: false, error: null, ...withoutEntry(tree, action) }),
  DELETE_SCOUT_LOGS_FAILURE: (tree, action) =>
    setLog(tree, action, { saving: false, saveError: action.saveError, error: codeOf(action.error), saved: false }),

  // The picture of an earlier share is cleared, because a new one comes with its own action.
  SCOUT_LOGS_SHARE: (tree, { shareType, logType, title, message, total }) =>
    setShare(tree, { shareType, logType, title, message, total, time: Date.now(), picture: null }),
  SET_SCOUT_LOGS_SHARE_IMAGE: (tree, { picture }) => setShare(tree, { picture }),

  CAPTURE_PAYMENT: (tree, { payload }) =>
    setLog(tree, { logType: 'payment' }, { capturedPayments: [...(tree.scoutLogs?.payment?.capturedPayments ?? []), payload] }),
  SAVE_LOCAL_PAYMENT: (tree, { payload }) => {
    const kept = tree.scoutLogs?.payment?.failedPayments;
    const charge = String(payload.applyPaymentLogId);
    // Failed payments are grouped by charge, and a new one is added behind those of the same
    // charge.
    return setLog(tree, { logType: 'payment' }, { failedPayments: { ...kept, [charge]: [...(kept?.[charge] ?? []), payload] } });
  },
};
