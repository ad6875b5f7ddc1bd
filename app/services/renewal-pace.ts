/** In ms. */
const PAUSE = 60_000;

let lastTouch = 0;
const renewals = new Map<string, number>();

/** Somebody does something at the device. */
export const noteTouch = (): void => {
  lastTouch = Date.now();
};

export const noteRenewal = (person: string): void => {
  renewals.set(person, Date.now());
};

export const hasRenewed = (person: string): boolean => renewals.has(person);

/**
 * Two devices of one person may end each other's session. Each takes it back when somebody uses it, not by itself again
 * and again.
 */
export const mayTakeBack = (person: string): boolean => {
  const last = renewals.get(person);
  return last === undefined || lastTouch > last || Date.now() - last >= PAUSE;
};
