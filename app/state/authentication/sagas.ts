import { put, select, takeEvery } from 'redux-saga/effects';
import type { RootState } from '../types';
import { REFRESH_SESSION_SUCCESS } from './actions';
import { undoMasquerade } from './masquerade';

/** The renewed session is the user's own: from then on he is himself again. */
function* endMasquerade() {
  const isActive: boolean = yield select(({ user }: RootState) => Boolean(user.masquerade));
  if (isActive) yield put(undoMasquerade() as never);
}

export function* sessionRenewalWatcher() {
  yield takeEvery(REFRESH_SESSION_SUCCESS, endMasquerade);
}
