import type { Action } from 'redux';
import { put } from 'redux-saga/effects';
import type { AppThunk } from './types';

/** Creates a watcher's worker that only starts a thunk. Unlike a saga, the thunk keeps its user and its scout. */
export const startThunk = <Payload>(thunk: (payload: Payload) => AppThunk<Promise<void>>) =>
  function* ({ payload }: Action & { payload: Payload }) {
    yield put(thunk(payload) as never);
  };
