import { useEffect, useRef } from 'react';
import type { EffectCallback } from 'react';

/** Runs at mount and whenever one of `changes` changes, always with the latest values of the effect. */
export const useEffectWhen = (effect: EffectCallback, changes: readonly unknown[]): void => {
  const latest = useRef(effect);
  useEffect(() => {
    latest.current = effect;
  });
  // The caller's list says when to run; what the effect reads must not trigger it.
  // eslint-disable-next-line react-hooks/exhaustive-deps
  useEffect(() => latest.current(), changes);
};
