import type { Action } from 'redux';
import { call, race, take } from 'redux-saga/effects';
import { watchIdentity } from 'app/config/async-context';

/** A worker that only reads for whoever is there: it ends when he leaves, and tells nobody else. */
export const whileHere = <Started extends Action>(worker: (action: Started) => Generator) =>
  function* (action: Started) {
    const isHere = watchIdentity();
    yield race([call(worker, action), take(() => !isHere())]);
  };
