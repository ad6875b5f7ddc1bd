import type { AppAction, AppThunk, RootState } from './types';

/** Offline or signed out there is nothing to read from: the state keeps what it has. */
export const canFetch = ({ app, user }: RootState, needsToken = true): boolean =>
  app.online && (!needsToken || Boolean(user.token));

export const fetchCanceled = { message: 'fetchCanceled' } as const;

/** Actions carry the fields that their family's handlers ask for. */
export const toAction = (type: string, fields?: object): AppAction => ({ type, ...fields });

interface Family {
  /** The type of the request action; the outcomes add their endings to it. */
  type: string;
  /** The ids that every action of the family carries. */
  ids?: object;
  /** False for reads that go out without one too. */
  needsToken?: boolean;
}

/** One guarded read: request, then success with what `read` gives, or failure with its error record. */
export const runRead =
  ({ type, ids, needsToken }: Family, read: (apiType: string, state: RootState) => Promise<object>): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const send = (ending: string, fields?: object): AppAction =>
      dispatch(toAction(`${type}${ending}`, { ...ids, ...fields }));
    const state = getState();
    if (!canFetch(state, needsToken)) {
      send('_CANCELED', { error: fetchCanceled });
      return;
    }
    send('');
    let outcome: object;
    try {
      outcome = await read(state.settings.user.apiType, state);
    } catch (error) {
      send('_FAILURE', { error });
      return;
    }
    await send('_SUCCESS', outcome);
  };

/** Names a read for the middleware chain. */
export const named = <Thunk extends object, Tags extends object>(thunk: Thunk, tags: Tags): Thunk & Tags =>
  Object.assign(thunk, tags);
