/*
 * Keeps an entry per person guid with the loading flag, the positions and the error code of a
 * read. New fields are laid over the entry, so positions that are already known stay during a read
 * and after a failure.
 */
import { errorCode } from 'app/services/http-errors';
import { digestReducerObject } from '../reducer-tables';
import type { PersonPositions, PersonState } from './types';

export const initialState: PersonState = { positions: {} };

/**
 * A missing guid is filed under the text 'null' or 'undefined'.
 */
const change = (state: PersonState, personGuid: string | null | undefined, fields: PersonPositions): PersonState => ({
  ...state,
  positions: { ...state.positions, [String(personGuid)]: { ...state.positions[String(personGuid)], ...fields } },
});

export const personReducer = digestReducerObject<PersonState>(
  {
    GET_PERSON_POSITIONS: (state, { personGuid }) => change(state, personGuid, { loading: true }),
    GET_PERSON_POSITIONS_SUCCESS: (state, { personGuid, positions }) => change(state, personGuid, { loading: false, positions }),
    GET_PERSON_POSITIONS_FAILURE: (state, { personGuid, error }) => change(state, personGuid, { loading: false, error: errorCode(error) }),
  },
  initialState,
);
