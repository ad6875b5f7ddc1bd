import { spawn } from 'redux-saga/effects';
import { sessionRenewalWatcher } from './authentication/sagas';

/**
 * Watcher tasks, started in this order. Each is detached: a failure ends that one task alone.
 * A watcher takes every action of its type, and its worker catches its own failures.
 */
const watchers: readonly (() => Generator)[] = [sessionRenewalWatcher];

export function* sagas() {
  for (const watcher of watchers) {
    yield spawn(watcher);
  }
}
