import type { ActionFields, ActionOf, ActionType, FieldsOf, ReadType } from './action-types';
import type { AppAction, AppThunk, RootState } from './types';

/** Offline or signed out, nothing can be read, and the state stays as it is. */
export const canFetch = ({ app, user }: RootState, needsToken = true): boolean => app.online && (!needsToken || Boolean(user.token));

export const fetchCanceled = { message: 'fetchCanceled' } as const;

/** Creates an action of a known type. `ActionFields` defines its fields. */
export const toAction = <Type extends ActionType>(
  type: Type,
  ...[fields]: object extends ActionFields[Type] ? [fields?: ActionFields[Type]] : [fields: ActionFields[Type]]
): ActionOf<Type> => ({ type, ...fields }) as unknown as ActionOf<Type>;

/** The type of the request action, whose outcomes add their endings to it, and the ids in all of these actions. */
type Family<Type extends ReadType> = {
  type: Type;
  /** False for reads that are also sent without a token. */
  needsToken?: boolean;
  /** The copy on the device, shown if the read fails or is impossible. Undefined if the state already has an answer. */
  older?: (state: RootState) => Promise<Result<Type>> | undefined;
} & (object extends ActionFields[Type] ? { ids?: ActionFields[Type] } : { ids: ActionFields[Type] });

type Result<Type extends ReadType> = Omit<FieldsOf<`${Type}_SUCCESS`>, keyof ActionFields[Type]>;

/** Runs one guarded read: dispatches the request, then the success with the result of `read`, or the failure with its error. */
export const runRead =
  <Type extends ReadType>(
    { type, ids, needsToken, older }: Family<Type>,
    read: (state: RootState) => Promise<Result<Type>>,
  ): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    /** Returns a promise if the action is a list read from the device. */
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

/** Gives a read a name for the middleware. */
export const named = <Thunk extends object, Tags extends object>(thunk: Thunk, tags: Tags): Thunk & Tags => Object.assign(thunk, tags);
