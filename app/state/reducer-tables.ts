import type { AppAction } from './types';

/**
 * A handler never changes the state it gets; untouched branches stay shared with the old state.
 * Written as a method so that a handler may ask for its own action record.
 */
interface HandlerMethod<State> {
  handle(state: State, action: AppAction): State;
}

/** Action type to handler. */
export type HandlerTable<State> = Record<string, HandlerMethod<State>['handle'] | undefined>;

/** A reducer that does one look-up per action and returns its input untouched for foreign types. */
export const digestReducerObject =
  <State>(table: HandlerTable<State>, initialState: State) =>
  (state: State | undefined = initialState, action: AppAction): State => {
    const handler = Object.hasOwn(table, action.type) ? table[action.type] : undefined;
    return handler ? handler(state, action) : state;
  };

/** Position of the first entry with exactly this id in the list under `key`, or -1. */
export const getAdvancementIndex = (state: unknown, id: unknown, key: string | number): number => {
  const branch = (state as Record<string, { entries?: unknown } | null | undefined> | null | undefined)?.[key];
  const entries = branch?.entries;
  return Array.isArray(entries) ? entries.findIndex((entry: { id?: unknown } | null | undefined) => entry != null && entry.id === id) : -1;
};
