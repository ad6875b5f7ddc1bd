export type NavRoot =
  'loading' | 'login' | 'security' | 'first-time-settings' | 'on-boarding' | 'main-navigator-adult' | 'main-navigator-scout';

/** The user's place in the application. Until `root` is set, the loading screen is shown. */
export interface NativeNavState {
  root?: NavRoot;
  firstTime?: boolean;
  /** Screen within the root's own stack. Empty if there is none. */
  subRoute?: string;
  /** Name of the deepest active route. */
  screen?: string;
  scoutList?: boolean;
  modalLoader?: boolean;
}
