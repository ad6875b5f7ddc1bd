import { useCallback, useEffect, useRef } from 'react';

/** The same function for as long as the component lives; it calls the latest one given. For events only. */
export const useStableCallback = <A extends unknown[], R>(
  callback?: ((...parameters: A) => R) | null,
): ((...parameters: A) => R | undefined) => {
  const latest = useRef(callback);
  useEffect(() => {
    latest.current = callback;
  });
  return useCallback((...parameters: A) => latest.current?.(...parameters), []);
};
