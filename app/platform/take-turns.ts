import type { RunExclusively } from './run-exclusively.types';

const lastTurns = new Map<string, Promise<unknown>>();

/** Runs all work with the same name one after the other, in the order of the calls. */
export const takeTurns: RunExclusively = (name, work) => {
  const turn = (lastTurns.get(name) ?? Promise.resolve()).then(work, work);
  lastTurns.set(name, turn);
  return turn;
};
