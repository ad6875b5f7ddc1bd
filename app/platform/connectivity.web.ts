import { testDevice } from './test-hook';
import type { OnConnectivityChange } from './connectivity.types';

export const onConnectivityChange: OnConnectivityChange = (listener) => {
  const report = () => listener(testDevice?.online ?? navigator.onLine);
  window.addEventListener('online', report);
  window.addEventListener('offline', report);
  report();
  return () => {
    window.removeEventListener('online', report);
    window.removeEventListener('offline', report);
  };
};
