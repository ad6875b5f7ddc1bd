import { useCallback, useEffect, useRef, useState } from 'react';

interface Outcome {
  onSuccess: () => void;
  onError: () => void;
}

/** Loads when the screen opens and on demand. Returns whether a load is running, and whether the last one failed. */
export const useLoading = (load: (outcome: Outcome, isForced: boolean) => void) => {
  const [status, setStatus] = useState<'loading' | 'read' | 'failed'>('loading');
  const latest = useRef(load);
  useEffect(() => {
    latest.current = load;
  });
  const start = useCallback((isForced: boolean) => {
    latest.current({ onSuccess: () => setStatus('read'), onError: () => setStatus('failed') }, isForced);
  }, []);
  useEffect(() => start(false), [start]);
  const refresh = useCallback(() => {
    setStatus('loading');
    start(true);
  }, [start]);
  return { refreshing: status === 'loading', hasFailed: status === 'failed', refresh };
};
