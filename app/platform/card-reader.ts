import type { CardReader } from './card-reader.types';

const unavailable = (): Promise<never> => Promise.reject(new Error('No card reader is available on this device'));

/** The payment service's reader module joins here; until a build has one, no payment can be taken. */
export const cardReader: CardReader = {
  authorize: unavailable,
  deauthorize: unavailable,
  listLocations: unavailable,
  takePayment: unavailable,
  openSettings: unavailable,
};
