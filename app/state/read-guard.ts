import type { ActionFields, ActionOf, ActionType, FieldsOf, ReadType } from './action-types';
import type { AppAction, AppThunk, RootState } from './types';

/** Offline or signed out there is nothing to read from: the state keeps what it has. */
export const canFetch = ({ app, user }: RootState, needsToken = true): boolean => app.online && (!needsToken || Boolean(user.token));

export const fetchCanceled = { message: 'fetchCanceled' } as const;

/** A plain action of a known type; `ActionFields` says what it carries. */
export const toAction = <Type extends ActionType>(
  type: Type,
  ...[fields]: object extends ActionFields[Type] ? [fields?: ActionFields[Type]] : [fields: ActionFields[Type]]
): ActionOf<Type> => ({ type, ...fields }) as unknown as ActionOf<Type>;

/** The type of the request action, to which the outcomes add their endings, and the ids that all of them carry. */
type Family<Type extends ReadType> = {
  type: Type;
  /** False for reads that go out without one too. */
  needsToken?: boolean;
  /** What the device holds of it, shown when the read fails. Gives nothing when the state has an answer already. */
  older?: (state: RootState) => Promise<Result<Type>> | undefined;
} & (object extends ActionFields[Type] ? { ids?: ActionFields[Type] } : { ids: ActionFields[Type] });

type Result<Type extends ReadType> = Omit<FieldsOf<`${Type}_SUCCESS`>, keyof ActionFields[Type]>;

/** One guarded read: request, then success with what `read` gives, or failure with its error record. */
export const runRead =
  <Type extends ReadType>(
    { type, ids, needsToken, older }: Family<Type>,
    read: (state: RootState) => Promise<Result<Type>>,
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    /** Gives a promise where the action is a list read from the device. */
    const send = (name: string, fields?: object): unknown => dispatch({ type: name, ...ids, ...fields } as AppAction);
    const showOlder = async (): Promise<void> => {
      const stored = await older?.(getState())?.catch(() => undefined);
      if (stored) await send(`${type.replace('GET_', 'LOAD_')}_SUCCESS`, stored);
    };
    const state = getState();
    if (!canFetch(state, needsToken)) {
      await showOlder();
      send(`${type}_CANCELED`, { error: fetchCanceled });
      return;
    }
    send(type);
    let outcome: object;
    try {
      outcome = await read(state);
    } catch (error) {
      await showOlder();
      send(`${type}_FAILURE`, { error });
      return;
    }
    await send(`${type}_SUCCESS`, outcome);
  };

/** Names a read for the middleware chain. */
export const named = <Thunk extends object, Tags extends object>(thunk: Thunk, tags: Tags): Thunk & Tags => Object.assign(thunk, tags);
