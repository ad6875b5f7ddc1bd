import type { HandlerTable } from '../reducer-tables';
import type { RootState } from '../types';

/** Handlers of the scout-log actions; they write only under `scoutLogs`. */
export const scoutLogsRootHandlers: HandlerTable<RootState> = {};
