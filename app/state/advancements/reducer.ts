/*
 * Turns advancement actions into new state for loading, approval and comments. Actions about one
 * scout go through changeScout, which merges a few fields into the entry under the action's user
 * id and leaves the other scouts' entries as they are. Approval and unapproval each have one set
 * of flags for the whole state, so a new attempt overwrites the outcome of the last one. The
 * comment handlers join the same table, which digestReducerObject gets together with the initial
 * state.
 */
import { commentHandlers } from '../comments/handlers';
import { digestReducerObject } from '../reducer-tables';
import type { ActionWith } from '../types';
import * as types from './actions';
import { ofScout } from './list-state';
import type { AdvancementsState, ScoutAdvancements } from './types';

type ScoutAction = ActionWith<{ userId: string }>;

/**
 * The two in-process flags have no value here, so they are undefined until an action sets them.
 */
export const initialState: AdvancementsState = {
  approvalSuccess: false,
  approvalError: null,
  unapprovalSuccess: false,
  unapprovalError: null,
  comments: {},
  commentsLoading: false,
  commentsError: null,
  addCommentsLoading: false,
  addCommentsError: null,
};

/** The scouts' entries are stored beside the flags. User ids are numbers, so they never collide with the name of a flag. */
const changeScout =
  (fields: ScoutAdvancements) =>
  (state: AdvancementsState, { userId }: ScoutAction): AdvancementsState => ({
    ...state,
    [userId]: { ...ofScout(state, userId), ...fields },
  });

/**
 * An omitted or undefined error becomes null, so starting a new attempt also clears the error of
 * the last one.
 */
const approval = (approvalInProcess: boolean, approvalSuccess: boolean, approvalError: unknown = null) => ({
  approvalInProcess,
  approvalSuccess,
  approvalError,
});

const unapproval = (unapprovalInProcess: boolean, unapprovalSuccess: boolean, unapprovalError: unknown = null) => ({
  unapprovalInProcess,
  unapprovalSuccess,
  unapprovalError,
});

export const advancementsReducer = digestReducerObject<AdvancementsState>(
  {
    [types.GET_ADVANCEMENTS]: changeScout({ loading: true }),
    [types.GET_ADVANCEMENTS_SUCCESS]: changeScout({ loading: false, fetched: true }),
    [types.GET_ADVANCEMENTS_FAILURE]: changeScout({ loading: false }),
    [types.LOAD_DEFAULT_ADVANCEMENTS_SUCCESS]: changeScout({ loading: false, defaultLoaded: true }),

    [types.APPROVE_ADVANCEMENTS]: (state) => ({ ...state, ...approval(true, false) }),
    [types.APPROVE_ADVANCEMENTS_SUCCESS]: (state) => ({ ...state, ...approval(false, true) }),
    [types.APPROVE_ADVANCEMENTS_FAILURE]: (state, { error }) => ({ ...state, ...approval(false, false, error) }),
    [types.UNAPPROVE_ADVANCEMENTS]: (state) => ({ ...state, ...unapproval(true, false) }),
    [types.UNAPPROVE_ADVANCEMENTS_SUCCESS]: (state) => ({ ...state, ...unapproval(false, true) }),
    [types.UNAPPROVE_ADVANCEMENTS_FAILURE]: (state, { error }) => ({ ...state, ...unapproval(false, false, error) }),
    // Both groups are cleared together, which also sets the in-process flags to false.
    [types.RESET_ADVANCEMENTS_APPROVAL]: (state) => ({ ...state, ...approval(false, false), ...unapproval(false, false) }),

    ...commentHandlers,
  },
  initialState,
);
