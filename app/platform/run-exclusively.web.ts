import type { RunExclusively } from './run-exclusively.types';
import { takeTurns } from './take-turns';

/** The application may be open in several tabs. Pages without a secure address have no locks between them. */
export const runExclusively: RunExclusively = async (name, work) =>
  (globalThis.navigator as Partial<Navigator> | undefined)?.locks ? await navigator.locks.request(name, work) : takeTurns(name, work);
