import type { RunExclusively } from './run-exclusively.types';
import { takeTurns } from './take-turns';

/** Resolves once the lock is held. The lock ends when the returned function is called. */
const lock = async (name: string): Promise<() => void> => {
  let release = (): void => undefined;
  const released = new Promise<void>((resolve) => {
    release = resolve;
  });
  await new Promise<void>((resolve, reject) => {
    const hold = (): Promise<void> => {
      resolve();
      return released;
    };
    navigator.locks.request(name, hold).catch(reject);
  });
  return release;
};

/**
 * The application may be open in several tabs, which share these locks. Without HTTPS, browsers offer no locks, so the
 * work takes turns within one tab only.
 */
export const runExclusively: RunExclusively = async (name, work) => {
  if (!(globalThis.navigator as Partial<Navigator> | undefined)?.locks) return takeTurns(name, work);
  const release = await lock(name);
  try {
    return await work();
  } finally {
    release();
  }
};
