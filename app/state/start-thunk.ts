import type { Action } from 'redux';
import { put } from 'redux-saga/effects';
import type { AppThunk } from './types';

/** A watcher's worker that only starts a thunk. The thunk keeps its user and its scout; a saga would not. */
export const startThunk = <Payload>(thunk: (payload: Payload) => AppThunk<Promise<void>>) =>
  function* ({ payload }: Action & { payload: Payload }) {
    yield put(thunk(payload) as never);
  };
