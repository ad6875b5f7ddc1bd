import { useEffect, useMemo, useRef } from 'react';

export interface Debounced<A extends unknown[]> {
  call: (...parameters: A) => void;
  cancel: () => void;
}

/** Debounces the callback: it runs once, with the latest arguments, after a pause. It never runs after unmounting. */
export const useDebounced = <A extends unknown[]>(callback: (...parameters: A) => void, quietTime: number): Debounced<A> => {
  const latest = useRef(callback);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => {
    latest.current = callback;
  });
  useEffect(() => () => clearTimeout(timer.current), []);
  return useMemo(() => {
    const cancel = () => clearTimeout(timer.current);
    return {
      cancel,
      call: (...parameters) => {
        cancel();
        const target = latest.current;
        timer.current = setTimeout(() => target(...parameters), quietTime);
      },
    };
  }, [quietTime]);
};
