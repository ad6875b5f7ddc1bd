import type { RunExclusively } from './run-exclusively.types';

const lastTurns = new Map<string, Promise<unknown>>();

/** One piece of work of a name after the other, in the order of asking. */
export const takeTurns: RunExclusively = (name, work) => {
  const turn = (lastTurns.get(name) ?? Promise.resolve()).then(work, work);
  lastTurns.set(name, turn);
  return turn;
};
