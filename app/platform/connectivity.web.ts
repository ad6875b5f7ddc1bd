import { testDevice } from './test-hook';
import type { OnConnectivityChange } from './connectivity.types';

export const onConnectivityChange: OnConnectivityChange = (listener) => {
  const report = (isConnected: boolean) => listener(testDevice?.online ?? isConnected);
  // These events are reliable, but `navigator.onLine` isn't: it can be true after a reload without a network.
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
