import type { RunExclusively } from './run-exclusively.types';
import { takeTurns } from './take-turns';

/** A phone runs the application once, so turns within it are enough. */
export const runExclusively: RunExclusively = takeTurns;
