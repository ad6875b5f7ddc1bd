import { useState } from 'react';

/** A new key for each new error: an alert that was closed must show again on the next wrong try. */
export const useAlertKey = (error: unknown): number => {
  const [seen, setSeen] = useState({ error, count: 0 });
  if (seen.error !== error) setSeen({ error, count: seen.count + 1 });
  return seen.count;
};
