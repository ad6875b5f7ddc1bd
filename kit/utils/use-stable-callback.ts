import { useCallback, useEffect, useRef } from 'react';

/** Returns a function that never changes and always calls the latest callback. Use it only for event handlers. */
export const useStableCallback = <A extends unknown[], R>(
  callback?: ((...parameters: A) => R) | null,
): ((...parameters: A) => R | undefined) => {
  const latest = useRef(callback);
  useEffect(() => {
    latest.current = callback;
  });
  return useCallback((...parameters: A) => latest.current?.(...parameters), []);
};
