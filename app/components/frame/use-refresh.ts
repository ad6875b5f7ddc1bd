import { useState } from 'react';

/** In ms. Keeps the indicator visible: without a connection, the work ends immediately. */
const SHORTEST = 400;

/** The state of a pull to refresh. It also ends if the work had nothing to do. */
export const useRefresh = (work: () => Promise<unknown>) => {
  const [refreshing, setRefreshing] = useState(false);
  const refresh = () => {
    setRefreshing(true);
    const pause = new Promise((resolve) => setTimeout(resolve, SHORTEST));
    void Promise.allSettled([work(), pause]).then(() => setRefreshing(false));
  };
  return { refreshing, refresh };
};
