import type { RunExclusively } from './run-exclusively.types';
import { takeTurns } from './take-turns';

/** Holds the lock from the time when this resolves until `release` is called. */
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

/** The application may be open in several tabs. Pages without a secure address have no locks between them. */
export const runExclusively: RunExclusively = async (name, work) => {
  if (!(globalThis.navigator as Partial<Navigator> | undefined)?.locks) return takeTurns(name, work);
  const release = await lock(name);
  try {
    return await work();
  } finally {
    release();
  }
};
