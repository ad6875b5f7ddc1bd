import { useState } from 'react';

/** Returns a new key for each new error, so that an alert that the user has closed shows again after the next failed attempt. */
export const useAlertKey = (error: unknown): number => {
  const [seen, setSeen] = useState({ error, count: 0 });
  if (seen.error !== error) setSeen({ error, count: seen.count + 1 });
  return seen.count;
};
