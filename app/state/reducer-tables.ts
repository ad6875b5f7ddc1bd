import type { Action } from 'redux';
import type { ActionOf, ActionType } from './action-types';

/**
 * A handler never changes the given state. Unchanged branches stay shared with the old state.
 * Written as a method, so that the handlers of a family can require the fields of their own actions.
 */
interface HandlerMethod<State> {
  handle(state: State, action: Action): State;
}

/** Maps action types to handlers. Each handler only gets the fields that are declared for its action. */
export type HandlerTable<State> = { [Type in ActionType]?: (state: State, action: ActionOf<Type>) => State };

/** Handlers whose action types are composed at run time from the name of a family. */
export type FamilyHandlers<State> = Record<string, HandlerMethod<State>['handle']>;

/** Finds the handler of any action, known or not, because libraries send their own actions too. */
export const findHandler = <State>(table: HandlerTable<State>, { type }: Action): HandlerMethod<State>['handle'] | undefined =>
  Object.hasOwn(table, type) ? (table[type as ActionType] as HandlerMethod<State>['handle']) : undefined;

/** Creates a reducer that does one look-up per action and returns its input for unknown types. */
export const digestReducerObject =
  <State>(table: HandlerTable<State>, initialState: State) =>
  (state: State | undefined = initialState, action: Action): State => {
    const handler = findHandler(table, action);
    return handler ? handler(state, action) : state;
  };

/** Index of the first entry with exactly this id in the list under `key`, or -1. */
export const getAdvancementIndex = (state: unknown, id: unknown, key: string | number): number => {
  const branch = (state as Record<string, { entries?: unknown } | null | undefined> | null | undefined)?.[key];
  const entries = branch?.entries;
  return Array.isArray(entries) ? entries.findIndex((entry: { id?: unknown } | null | undefined) => entry != null && entry.id === id) : -1;
};
