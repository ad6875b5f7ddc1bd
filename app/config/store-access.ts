/**
 * The store, the HTTP client, the session check and the theme depend on each other at run time. To avoid circular imports,
 * the store registers itself here, and the others read it when they need it.
 */
export interface StoreAccess<State = unknown> {
  getState: () => State;
  dispatch: (action: never) => unknown;
  subscribe: (listener: () => void) => () => void;
}

let bound: StoreAccess | undefined;

export const bindStore = (store: StoreAccess | undefined): void => {
  bound = store;
};

/** Undefined until the store exists, so callers need defaults for that time. */
export const getBoundStore = <State>(): StoreAccess<State> | undefined => bound as StoreAccess<State> | undefined;

/** The current state, in the type that the caller expects. Undefined before the store exists. */
export const readState = <State>(): State | undefined => getBoundStore<State>()?.getState();
