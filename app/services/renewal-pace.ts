/** In ms. */
const PAUSE = 60_000;

let lastTouch = 0;
const renewals = new Map<string, number>();

/** Called whenever somebody uses this device. */
export const noteTouch = (): void => {
  lastTouch = Date.now();
};

export const noteRenewal = (person: string): void => {
  renewals.set(person, Date.now());
};

export const hasRenewed = (person: string): boolean => renewals.has(person);

/**
 * Two devices of one person may keep ending each other's session. So a device renews a lost session only when somebody has
 * used the device since the last renewal, or after a pause.
 */
export const mayTakeBack = (person: string): boolean => {
  const last = renewals.get(person);
  return last === undefined || lastTouch > last || Date.now() - last >= PAUSE;
};
