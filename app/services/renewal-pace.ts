/** In ms. */
const PAUSE = 60_000;

let touches = 0;
const renewals = new Map<string, { time: number; touches: number }>();

/** Called whenever somebody uses this device. */
export const noteTouch = (): void => {
  touches += 1;
};

export const noteRenewal = (person: string): void => {
  renewals.set(person, { time: Date.now(), touches });
};

export const hasRenewed = (person: string): boolean => renewals.has(person);

/**
 * Two devices of one person may keep ending each other's session. So a device renews a lost session only when somebody has
 * used the device since the last renewal, or after a pause.
 */
export const mayTakeBack = (person: string): boolean => {
  const last = renewals.get(person);
  // If the device's clock was ahead during the last renewal, that time lies in the future.
  return last === undefined || touches > last.touches || Math.abs(Date.now() - last.time) >= PAUSE;
};
