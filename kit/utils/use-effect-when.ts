import { useEffect, useRef } from 'react';
import type { EffectCallback } from 'react';

/** Runs the effect on mount and whenever one of `changes` changes, always with the latest values. */
export const useEffectWhen = (effect: EffectCallback, changes: readonly unknown[]): void => {
  const latest = useRef(effect);
  useEffect(() => {
    latest.current = effect;
  });
  // `changes` decides when to run. Other values that the effect reads must not trigger it.
  // eslint-disable-next-line react-hooks/exhaustive-deps
  useEffect(() => latest.current(), changes);
};
