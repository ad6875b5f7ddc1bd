import type { HandlerTable } from '../reducer-tables';
import type { RootState } from '../types';

/** Handlers of the sign-in and sign-out actions, which write several top-level keys at once. */
export const authRootHandlers: HandlerTable<RootState> = {};
