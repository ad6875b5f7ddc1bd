import { useState } from 'react';

/** Long enough to be seen: without a connection the work ends at once. */
const SHORTEST = 400;

/** The state of a pull to refresh that also ends when the work did nothing. */
export const useRefresh = (work: () => Promise<unknown>) => {
  const [refreshing, setRefreshing] = useState(false);
  const refresh = () => {
    setRefreshing(true);
    const pause = new Promise((resolve) => setTimeout(resolve, SHORTEST));
    void Promise.allSettled([work(), pause]).then(() => setRefreshing(false));
  };
  return { refreshing, refresh };
};
