import { useEffect, useRef } from 'react';

/** Runs when a value changes while the screen is open, not for the one it opens with. */
export const useChange = <Value>(value: Value, onChange: (before: Value) => void): void => {
  const last = useRef(value);
  const handler = useRef(onChange);
  useEffect(() => {
    handler.current = onChange;
  });
  useEffect(() => {
    const before = last.current;
    last.current = value;
    if (before !== value) handler.current(before);
  }, [value]);
};
