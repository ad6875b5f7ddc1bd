import { useEffect, useState } from 'react';

export type InteractionsRef<T extends object> = (handle: T) => void;

/** Passes a component's methods to its owner, and again whenever they change. */
export const useInteractionsSource = <T extends object>(interactionsRef: InteractionsRef<T> | undefined | null, handle: T): T => {
  useEffect(() => {
    interactionsRef?.(handle);
  }, [handle, interactionsRef]);
  return handle;
};

/** Returns the methods last reported by a child, and the function to pass as its `interactionsRef`. */
export const useInteractions = <T extends object>(): [Partial<T>, InteractionsRef<T>] => {
  const [handle, setHandle] = useState<Partial<T>>({});
  return [handle, setHandle as InteractionsRef<T>];
};
