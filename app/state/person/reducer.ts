import { errorCode } from 'app/services/http-errors';
import { digestReducerObject } from '../reducer-tables';
import type { AppAction } from '../types';
import type { PersonPosition, PersonPositions, PersonState } from './types';

type PersonAction<Fields = object> = AppAction & { personGuid: string } & Fields;

export const initialState: PersonState = { positions: {} };

const change = (state: PersonState, personGuid: string, fields: PersonPositions): PersonState => ({
  ...state,
  positions: { ...state.positions, [personGuid]: { ...state.positions[personGuid], ...fields } },
});

export const personReducer = digestReducerObject<PersonState>(
  {
    GET_PERSON_POSITIONS: (state, { personGuid }: PersonAction) => change(state, personGuid, { loading: true }),
    GET_PERSON_POSITIONS_SUCCESS: (state, { personGuid, positions }: PersonAction<{ positions: PersonPosition[] }>) =>
      change(state, personGuid, { loading: false, positions }),
    GET_PERSON_POSITIONS_FAILURE: (state, { personGuid, error }: PersonAction<{ error?: { message?: string } }>) =>
      change(state, personGuid, { loading: false, error: errorCode(error) }),
  },
  initialState,
);
