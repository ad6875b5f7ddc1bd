import { applyMiddleware, legacy_createStore as createStore, type Middleware, type Store } from 'redux';
import { thunk } from 'redux-thunk';
import { bindStore } from 'app/config/store-access';
import { StorageKey } from 'app/config/storage-keys';
import { readQueue } from 'app/services/outbox/queue';
import { storage } from 'app/services/storage';
import { mergeDeep } from 'app/utils/merge-deep';
import { setAppState } from './app/actions';
import { globalReducer } from './root-reducer';
import type { AppAction, AppDispatch, RootState } from './types';

// The set-up of a state test, which also needs `jest.mock('app/platform/key-value-store')`.

type Changes = { [Slice in keyof RootState]?: Partial<RootState[Slice]> };

const USER = '9';
const signedIn: Changes = { user: { id: USER, token: 't', selectedProfile: '42' } };

const createCall = () => jest.fn<Promise<unknown>, [url: string, body?: unknown]>();

/** The remote services, by method. Each mock logs its calls, and resolves with the body of an answer or rejects with a `refusal`. */
export const [get, post, put, remove] = [createCall(), createCall(), createCall(), createCall()];
const calls: Record<string, typeof get> = { GET: get, POST: post, PUT: put, DELETE: remove };

/** An answer with an error status. A mock that rejects with an `Error` is a network failure. */
export const refusal = (status: number, body: unknown = {}, statusText = '') => ({ status, statusText, body });

const fetchAnswer = async (url: string, { method, body }: { method: string; body?: string }) => {
  const answer = await calls[method]?.(url, body && JSON.parse(body)).then(
    (content) => refusal(200, content),
    (error: ReturnType<typeof refusal> | Error) => {
      if (error instanceof Error) throw error;
      return error;
    },
  );
  return { ...answer, headers: new Headers(), text: async () => JSON.stringify(answer?.body) };
};

/** The writes that wait for a connection, each as its address and body. */
export const readWaiting = async (): Promise<[url: string, body: unknown][]> =>
  (await readQueue(USER)).map(({ input, init }) => [input, JSON.parse(init.body)]);

/** A store on the real reducer, with a user signed in. `changes` are merged into its first state, and `sent` logs the action types. */
export const createTestStore = (changes: Changes = {}) => {
  const sent: string[] = [];
  const log: Middleware = () => (next) => (action) => {
    sent.push((action as AppAction).type);
    return next(action);
  };
  const initial = mergeDeep(mergeDeep(globalReducer(undefined, { type: 'START' }), signedIn), changes) as RootState;
  const store = createStore(globalReducer, initial as never, applyMiddleware(thunk, log)) as unknown as Store<RootState> & {
    dispatch: AppDispatch;
  };
  bindStore(store);
  const setOnline = (isOnline: boolean) => store.dispatch(setAppState('online', isOnline));
  return { ...store, sent, setOnline };
};

beforeEach(async () => {
  for (const call of Object.values(calls)) call.mockReset();
  global.fetch = fetchAnswer as never;
  // The storage needs a signed-in user, to whom the records belong.
  createTestStore();
  await Promise.all([storage.removeOwner(USER), storage.clearKey(StorageKey.offlineRequests.key)]);
});
