/** Calls the listener at once and after every change. Returns a function that stops it. */
export type OnConnectivityChange = (listener: (isConnected: boolean) => void) => () => void;
