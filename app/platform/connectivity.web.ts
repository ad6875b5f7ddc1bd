import { testDevice } from './test-hook';
import type { OnConnectivityChange } from './connectivity.types';

export const onConnectivityChange: OnConnectivityChange = (listener) => {
  const report = (isConnected: boolean) => listener(testDevice?.online ?? isConnected);
  // The events are right where `navigator.onLine` is not: it may say true after a reload without a network.
  const connect = () => report(true);
  const disconnect = () => report(false);
  window.addEventListener('online', connect);
  window.addEventListener('offline', disconnect);
  report(navigator.onLine);
  return () => {
    window.removeEventListener('online', connect);
    window.removeEventListener('offline', disconnect);
  };
};
