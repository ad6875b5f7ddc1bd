import { put, select, takeEvery } from 'redux-saga/effects';
import type { RootState } from '../types';
import { REFRESH_SESSION_SUCCESS } from './actions';
import { endMasquerade } from './masquerade';

/**
 * The renewed session is the user's own, so they stop acting as a member. This doesn't apply if they are already
 * switching to the next member or logging out.
 */
function* leaveMember() {
  const isLeft: boolean = yield select(
    ({ nativeNav, user }: RootState) => Boolean(user.masquerade) && !user.masqueradeLoading && nativeNav.root !== 'loading',
  );
  if (isLeft) yield put(endMasquerade() as never);
}

export function* sessionRenewalWatcher() {
  yield takeEvery(REFRESH_SESSION_SUCCESS, leaveMember);
}
