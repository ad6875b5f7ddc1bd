/**
 * The store, the HTTP client, the session check and the theme builder need each other at run time.
 * They meet here: the store binds itself once, everyone else reads it late.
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

/** The current state tree as its reader describes it; undefined before the store exists. */
export const readState = <State>(): State | undefined => getBoundStore<State>()?.getState();
