import { runExclusively } from 'app/platform/run-exclusively';

/** Sends saves with the same name in the order of their start, so that the next one can't overtake a slow one. */
export const saveInTurn = <Result>(name: string, save: () => Promise<Result>): Promise<Result> => runExclusively(name, save);
