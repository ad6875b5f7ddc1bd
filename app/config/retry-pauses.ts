/** The pause in ms before the next attempt to reach a service that doesn't answer. It doubles after each attempt. */
export const FIRST_PAUSE = 2_000;
const LONGEST_PAUSE = 5 * 60_000;

export const longerPause = (pause: number): number => Math.min(2 * pause, LONGEST_PAUSE);
