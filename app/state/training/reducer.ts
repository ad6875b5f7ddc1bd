/*
 * Tracks the progress and the result of the training requests, with one part of the state for each
 * list and one for the course link. GET and LOAD of a list write to the same part, so the answer
 * that arrives later replaces the earlier one.
 */
import { errorCode } from 'app/services/http-errors';
import { digestReducerObject, type FamilyHandlers } from '../reducer-tables';
import type { ActionWith } from '../types';
import type { TrainingState } from './types';

type Part = keyof TrainingState;

export const initialState: TrainingState = {};

/**
 * Spreading a part that doesn't exist yet adds nothing, so the first request creates it. Earlier
 * rows stay while a new request runs or after it fails.
 */
const change = <Key extends Part>(state: TrainingState, part: Key, fields: TrainingState[Key]): TrainingState => ({
  ...state,
  [part]: { ...state[part], ...fields },
});

/** Each action carries the address or the rows under a different name. */
const requestHandlers = (part: Part, type: string, dataField: string, payloadField: string): FamilyHandlers<TrainingState> => ({
  [type]: (state) => change(state, part, { loading: true, error: null }),
  // For 'GET_SGT_TRAINING', this puts action.positions into state.sgt.data.
  [`${type}_SUCCESS`]: (state, action: ActionWith<Record<string, unknown>>) =>
    change(state, part, { loading: false, [dataField]: action[payloadField] }),
  [`${type}_FAILURE`]: (state, { error }: ActionWith<{ error?: { message?: string } | null }>) =>
    change(state, part, { loading: false, error: errorCode(error) }),
});

export const trainingReducer = digestReducerObject<TrainingState>(
  {
    ...requestHandlers('sgt', 'GET_SGT_TRAINING', 'data', 'positions'),
    ...requestHandlers('sgt', 'LOAD_SGT_TRAINING', 'data', 'positions'),
    ...requestHandlers('completed', 'GET_COMPLETED_TRAINING', 'data', 'completed'),
    ...requestHandlers('completed', 'LOAD_COMPLETED_TRAINING', 'data', 'completed'),
    ...requestHandlers('link', 'OPEN_TRAINING_LINK', 'url', 'fullTrainingUrl'),
  },
  initialState,
);
