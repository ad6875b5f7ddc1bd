import { CAPTURE_PAYMENT, SAVE_LOCAL_PAYMENT } from '../payments/actions';
import type { PaymentBody } from '../payments/types';
import type { HandlerTable } from '../reducer-tables';
import type { ActionWith, RootState } from '../types';
import * as types from './actions';
import type { ActivityLogState, LogShareData, LogType, PaymentLogState } from './types';

type TypeState = ActivityLogState & PaymentLogState;

interface LogAction {
  logType: LogType;
  userId?: string;
}

interface FilledAction extends LogAction, Pick<TypeState, 'entries' | 'summary' | 'extra' | 'balanceDetails' | 'fetchDate'> {
  /** How many fetches had filled the log when the read from the device began. */
  fetchesBefore?: number;
}

interface FailedAction extends LogAction {
  error?: unknown;
  saveError?: string;
}

const setLog = (tree: RootState, { logType }: LogAction, fields: Partial<TypeState>): RootState => ({
  ...tree,
  scoutLogs: { ...tree.scoutLogs, [logType]: { ...tree.scoutLogs?.[logType], ...fields } },
});

const setShare = (tree: RootState, fields: LogShareData): RootState => ({
  ...tree,
  scoutLogs: { ...tree.scoutLogs, shareData: { ...tree.scoutLogs?.shareData, ...fields } },
});

const codeOf = (error: unknown): string => {
  const message = (error as { message?: unknown } | null | undefined)?.message;
  return typeof message === 'string' ? message : String(error);
};

/** Another scout may have been opened while the answer was on its way. */
const isForViewedScout = ({ user }: RootState, { userId }: LogAction): boolean =>
  !user?.selectedProfile || userId === undefined || String(user.selectedProfile) === String(userId);

const contentOf = ({ userId, entries, summary, extra, balanceDetails, fetchDate }: FilledAction): Partial<TypeState> => ({
  userId,
  entries,
  summary,
  extra,
  balanceDetails,
  fetchDate,
});

const fetchesOf = ({ scoutLogs }: RootState, { logType }: LogAction): number => scoutLogs?.[logType]?.fetches ?? 0;

/** The entry goes at once; the totals follow with the next fetch, unless it was the last one. */
const withoutEntry = ({ scoutLogs }: RootState, { logType, entryId }: LogAction & { entryId?: number | string }): Partial<TypeState> => {
  const entries = logType === 'payment' || entryId === undefined ? undefined : scoutLogs?.[logType]?.entries;
  if (!entries) return {};
  const left = entries.filter(({ id }) => id !== entryId);
  return { entries: left as TypeState['entries'], ...(left.length === 0 ? { summary: {} } : {}) };
};

const saving = { saving: true, saveError: null, saved: false };
const saved = { saving: false, saveError: null, saved: true };

/** Handlers of the scout-log actions; they write only under `scoutLogs`. */
export const scoutLogsRootHandlers: HandlerTable<RootState> = {
  [types.LOAD_SCOUT_LOGS_SUCCESS]: (tree, action: ActionWith<FilledAction>) => {
    const isOutdated = action.fetchesBefore !== undefined && action.fetchesBefore !== fetchesOf(tree, action);
    return isOutdated || !isForViewedScout(tree, action) ? tree : setLog(tree, action, contentOf(action));
  },
  [types.LOAD_SCOUT_LOGS_FAILURE]: (tree, action: ActionWith<LogAction>) => setLog(tree, action, { fetchDate: null }),

  [types.GET_SCOUT_LOGS]: (tree, action: ActionWith<LogAction>) => setLog(tree, action, { loading: true, error: null }),
  [types.GET_SCOUT_LOGS_SUCCESS]: (tree, action: ActionWith<FilledAction>) => {
    const ended = { loading: false, error: null };
    if (!isForViewedScout(tree, action)) return setLog(tree, action, ended);
    return setLog(tree, action, { ...contentOf(action), ...ended, fetches: fetchesOf(tree, action) + 1 });
  },
  [types.GET_SCOUT_LOGS_FAILURE]: (tree, action: ActionWith<FailedAction>) =>
    setLog(tree, action, { loading: false, error: codeOf(action.error) }),

  [types.SET_SCOUT_LOGS]: (tree, action: ActionWith<LogAction>) => setLog(tree, action, saving),
  [types.SET_SCOUT_LOGS_SUCCESS]: (tree, action: ActionWith<LogAction>) => setLog(tree, action, saved),
  [types.SET_SCOUT_LOGS_FAILURE]: (tree, action: ActionWith<FailedAction>) =>
    setLog(tree, action, { saving: false, saveError: action.saveError, saved: false }),

  [types.DELETE_SCOUT_LOGS]: (tree, action: ActionWith<LogAction>) => setLog(tree, action, saving),
  [types.DELETE_SCOUT_LOGS_SUCCESS]: (tree, action: ActionWith<LogAction & { entryId?: number | string }>) =>
    setLog(tree, action, { ...saved, loading: false, error: null, ...withoutEntry(tree, action) }),
  [types.DELETE_SCOUT_LOGS_FAILURE]: (tree, action: ActionWith<FailedAction>) =>
    setLog(tree, action, { saving: false, saveError: action.saveError, error: codeOf(action.error), saved: false }),

  [types.SET_SCOUT_LOGS_SHARE]: (tree, { shareType, logType, title, message, total }: ActionWith<LogShareData>) =>
    setShare(tree, { shareType, logType, title, message, total, time: Date.now(), picture: null }),
  [types.SET_SCOUT_LOGS_SHARE_IMAGE]: (tree, { picture }: ActionWith<LogShareData>) => setShare(tree, { picture }),

  [CAPTURE_PAYMENT]: (tree, { payload }: ActionWith<{ payload: PaymentBody }>) =>
    setLog(tree, { logType: 'payment' }, { capturedPayments: [...(tree.scoutLogs?.payment?.capturedPayments ?? []), payload] }),
  [SAVE_LOCAL_PAYMENT]: (tree, { payload }: ActionWith<{ payload: PaymentBody }>) => {
    const kept = tree.scoutLogs?.payment?.failedPayments;
    const charge = String(payload.applyPaymentLogId);
    return setLog(tree, { logType: 'payment' }, { failedPayments: { ...kept, [charge]: [...(kept?.[charge] ?? []), payload] } });
  },
};
