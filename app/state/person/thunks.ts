import { requestPositions } from 'app/api/persons';
import { canFetch, fetchCanceled } from '../read-guard';
import type { AppThunk } from '../types';
import type { PersonPosition } from './types';

/** The positions that decide whether a person may date an approval past a youth's birthday. They are read only once. */
export const getPersonPositions =
  (personGuid?: string | null): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { person } = getState();
    if (!canFetch(getState()) || !personGuid || person.positions[personGuid]) {
      dispatch({ type: 'GET_PERSON_POSITIONS_CANCELED', personGuid, error: fetchCanceled });
      return;
    }
    dispatch({ type: 'GET_PERSON_POSITIONS', personGuid });
    try {
      const positions = await requestPositions<PersonPosition[]>(personGuid);
      dispatch({ type: 'GET_PERSON_POSITIONS_SUCCESS', personGuid, positions });
    } catch (apiError) {
      dispatch({ type: 'GET_PERSON_POSITIONS_FAILURE', personGuid, error: { message: 'unableToGetPositions', apiError } });
    }
  };
