export type NavRoot =
  'loading' | 'login' | 'security' | 'first-time-settings' | 'on-boarding' | 'main-navigator-adult' | 'main-navigator-scout';

/** Where the user is. Every field is absent until set, and the loading root shows. */
export interface NativeNavState {
  root?: NavRoot;
  firstTime?: boolean;
  /** Screen inside the root's own stack; the empty text means none. */
  subRoute?: string;
  /** Name of the deepest active route. */
  screen?: string;
  scoutList?: boolean;
  modalLoader?: boolean;
}
