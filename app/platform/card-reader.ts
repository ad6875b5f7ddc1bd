import type { CardReader } from './card-reader.types';

const unavailable = (): Promise<never> => Promise.reject(new Error('No card reader is available on this device'));

/** Connect the payment service's card reader module here. Until then, phones can't take card payments. */
export const cardReader: CardReader = {
  authorize: unavailable,
  deauthorize: unavailable,
  listLocations: unavailable,
  takePayment: unavailable,
  openSettings: unavailable,
};
