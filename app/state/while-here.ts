import type { Action } from 'redux';
import { call, race, take } from 'redux-saga/effects';
import { watchVisit } from 'app/config/errands';

/** A worker that only reads for whoever is there: it ends when he leaves, and tells nobody else. */
export const whileHere = <Started extends Action>(worker: (action: Started) => Generator) =>
  function* (action: Started) {
    const isHere = watchVisit();
    yield race([call(worker, action), take(() => !isHere())]);
  };
