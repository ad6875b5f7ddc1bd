import type { ConnectBackButton } from './back-button.types';

/** On phones, screens and dialogs listen to the system's back action themselves. */
export const connectBackButton: ConnectBackButton = () => () => undefined;
