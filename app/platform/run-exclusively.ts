import type { RunExclusively } from './run-exclusively.types';
import { takeTurns } from './take-turns';

/** A phone runs only one instance of the application, so a lock inside it is enough. */
export const runExclusively: RunExclusively = takeTurns;
