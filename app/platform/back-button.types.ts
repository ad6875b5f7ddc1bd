export interface BackSteps {
  /** How many times the user can go back. A number that is too high does no harm. */
  countSteps: () => number;
  /** Leaves the screen or dialog on top. Returns false on a first screen. */
  goBack: () => boolean;
}

/** Lets the browser's Back button do what a phone's does. Returns a function to call after every change of screen. */
export type ConnectBackButton = (steps: BackSteps) => () => void;
