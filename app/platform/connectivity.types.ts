/** Reports the connection at once and at every change. Gives the way to stop. */
export type OnConnectivityChange = (listener: (isConnected: boolean) => void) => () => void;
