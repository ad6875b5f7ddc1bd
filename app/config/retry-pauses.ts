/** Between two tries to reach a service that doesn't answer, in ms; the pause doubles each time. */
export const FIRST_PAUSE = 2_000;
const LONGEST_PAUSE = 5 * 60_000;

export const longerPause = (pause: number): number => Math.min(2 * pause, LONGEST_PAUSE);
