import { testDevice } from './test-hook';
import type { OnConnectivityChange } from './connectivity.types';

/**
 * On a computer without any network, the browser counts as offline, although the services on the same computer still answer.
 * The address is new each time, so no cache answers. The first report decides how the application starts, so this waits.
 */
const isServedHere = (): boolean => {
  if (!['localhost', '127.0.0.1'].includes(location.hostname)) return false;
  const request = new XMLHttpRequest();
  request.open('HEAD', `/?${Date.now()}`, false);
  try {
    request.send();
    return true;
  } catch {
    return false;
  }
};

export const onConnectivityChange: OnConnectivityChange = (listener) => {
  const report = (isConnected: boolean) => listener(testDevice?.online ?? isConnected);
  // These events are reliable, but `navigator.onLine` isn't: it can be true after a reload without a network.
  const connect = () => report(true);
  const disconnect = () => report(isServedHere());
  window.addEventListener('online', connect);
  window.addEventListener('offline', disconnect);
  report(navigator.onLine || isServedHere());
  return () => {
    window.removeEventListener('online', connect);
    window.removeEventListener('offline', disconnect);
  };
};
