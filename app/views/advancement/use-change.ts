import { useEffect, useRef } from 'react';

/** Calls `onChange` when the value changes while the screen is open, but not for the first value. */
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
