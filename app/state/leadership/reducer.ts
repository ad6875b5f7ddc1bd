/*
 * Keeps the leadership positions of the viewed youth, and beside them the last list received for
 * each youth. A read switches `loading` on, and its success, failure or cancellation switches it
 * off again. Lists are filed by youth when they arrive, so a change of the viewed youth can show a
 * known list at once.
 */
import { errorCode } from 'app/services/http-errors';
import { digestReducerObject } from '../reducer-tables';
import type { ErrorFields } from '../read-actions';
import type { ActionWith } from '../types';
import { SET_USER_PROGRAM_SUCCESS, SWITCH_USER } from '../user/actions';
import * as types from './actions';
import type { LeadershipPosition, LeadershipState } from './types';

type ListAction = ActionWith<{ leadershipPositions: LeadershipPosition[]; userId?: string; expiredDate?: number }>;

export const initialState: LeadershipState = { loading: false, history: [], error: null };

const start = (state: LeadershipState): LeadershipState => ({ ...state, loading: true, error: null });

/**
 * An answer may arrive after the user has gone on to another youth. It is then filed under its own
 * youth, but `history` stays as it is. If either side has no `userId`, the list counts as the
 * viewed one.
 */
const receive = (state: LeadershipState, action: ListAction): LeadershipState => {
  const { expiredDate, leadershipPositions, userId } = action;
  const histories = userId ? { ...state.histories, [userId]: leadershipPositions } : state.histories;
  const isViewed = !userId || !state.userId || userId === state.userId;
  return {
    ...state,
    loading: false,
    error: null,
    expiredDate: expiredDate ?? state.expiredDate ?? null,
    ...(histories && { histories }),
    history: isViewed ? leadershipPositions : state.history,
  };
};

/**
 * Leaves `history` alone, so a list that is already shown stays visible beside the error. A
 * canceled read ends here too.
 */
const fail = (state: LeadershipState, { error }: ErrorFields): LeadershipState => ({
  ...state,
  loading: false,
  error: errorCode(error),
});

/** Shows only the positions of the viewed youth, never those of the previous one. */
const view = (state: LeadershipState, { userId }: ActionWith<{ userId: string }>): LeadershipState =>
  userId === state.userId ? state : { ...state, userId, history: state.histories?.[userId] ?? [] };

export const leadershipReducer = digestReducerObject<LeadershipState>(
  {
    [types.GET_LEADERSHIP_HISTORY]: start,
    [types.LOAD_LEADERSHIP_HISTORY]: start,
    [types.GET_LEADERSHIP_HISTORY_SUCCESS]: receive,
    [types.LOAD_LEADERSHIP_HISTORY_SUCCESS]: receive,
    [types.GET_LEADERSHIP_HISTORY_FAILURE]: fail,
    [types.LOAD_LEADERSHIP_HISTORY_FAILURE]: fail,
    [types.GET_LEADERSHIP_HISTORY_CANCELED]: fail,
    [SWITCH_USER]: view,
    [SET_USER_PROGRAM_SUCCESS]: view,
  },
  initialState,
);
