import { useEffect, useState } from 'react';

export type InteractionsRef<T extends object> = (handle: T) => void;

/** Hands a component's operations to its owner whenever they change. */
export const useInteractionsSource = <T extends object>(interactionsRef: InteractionsRef<T> | undefined | null, handle: T): T => {
  useEffect(() => {
    interactionsRef?.(handle);
  }, [handle, interactionsRef]);
  return handle;
};

/** A child's last reported operations, and the function to give to its `interactionsRef`. */
export const useInteractions = <T extends object>(): [Partial<T>, InteractionsRef<T>] => {
  const [handle, setHandle] = useState<Partial<T>>({});
  return [handle, setHandle as InteractionsRef<T>];
};
