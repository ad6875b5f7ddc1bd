import { call, put, select, takeEvery } from 'redux-saga/effects';
import { findScout } from 'app/api/persons';
import { ErrorTypes } from 'app/services/http-client';
import { formatDateForAPI } from 'app/utils/dates';
import type { RootState } from '../types';
import { whileHere } from '../while-here';
import { SEARCH_SCOUT, search_scout_failure, search_scout_success } from './actions';
import type { search_scout } from './actions';
import type { FoundScout, SearchFailure } from './types';

type SearchAction = ReturnType<typeof search_scout>;

function* searchScoutWorker(action: SearchAction) {
  const { onError, onSuccess, scoutDetails } = action.payload;
  const isOnline: boolean = yield select(({ app }: RootState) => app.online);
  const fail = function* (failure: SearchFailure) {
    yield put(search_scout_failure(failure));
    onError(failure);
  };
  if (!isOnline) {
    const message = 'fetchCanceled';
    yield* fail({ errorType: ErrorTypes.GENERIC_ERROR, message, error: { message } });
    return;
  }
  let scouts: FoundScout[];
  try {
    const search = { ...scoutDetails, dateOfBirth: formatDateForAPI(scoutDetails.dateOfBirth) };
    scouts = (yield call(findScout<FoundScout>, search)) ?? [];
  } catch (apiError) {
    const error = { originalAction: action, apiError };
    yield* fail({ errorType: ErrorTypes.API_ERROR, message: 'unableToGetScouts', error });
    return;
  }
  yield put(search_scout_success({ scouts, searchValues: scoutDetails }));
  onSuccess(scouts);
}

export function* saga_search_scout() {
  yield takeEvery(SEARCH_SCOUT, whileHere(searchScoutWorker));
}
