import { runExclusively } from 'app/platform/run-exclusively';

/** Saves of one name go out in the order of asking, so that a slow one is not overtaken by the next. */
export const saveInTurn = <Result>(name: string, save: () => Promise<Result>): Promise<Result> => runExclusively(name, save);
