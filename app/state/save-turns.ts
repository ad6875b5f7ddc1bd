import { getBoundStore } from 'app/config/store-access';
import { runExclusively } from 'app/platform/run-exclusively';
import type { RootState } from './types';

/**
 * Saves of one name go out in the order of asking, so that a slow one is not overtaken by the next. Requests of a user
 * who leaves are never answered: his turn ends then, and what he still had in line is not sent in the next one's name.
 */
export const saveInTurn = <Result>(name: string, save: () => Promise<Result>): Promise<Result> => {
  const store = getBoundStore<RootState>();
  const readUser = (): string => String(store?.getState().user?.id);
  const user = readUser();
  return new Promise((resolve, reject) => {
    const turn = () =>
      new Promise<void>((end) => {
        if (readUser() !== user) {
          end();
          return;
        }
        const stop = store?.subscribe(() => {
          if (readUser() !== user) finish();
        });
        const finish = (): void => {
          stop?.();
          end();
        };
        void save().then(resolve, reject).finally(finish);
      });
    runExclusively(name, turn).catch(reject);
  });
};
