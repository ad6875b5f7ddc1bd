/*
 * Runs `searchScout` for each `SEARCH_SCOUT` action; with `takeEvery`, searches may overlap.
 */
import { takeEvery } from 'redux-saga/effects';
import { startThunk } from '../start-thunk';
import { SEARCH_SCOUT } from './actions';
import { searchScout } from './thunks';

export function* saga_search_scout() {
  yield takeEvery(SEARCH_SCOUT, startThunk(searchScout));
}
