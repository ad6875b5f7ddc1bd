import { getRandomBytes } from 'expo-crypto';

/** Bytes fit for salts and pass phrases. */
export const randomBytes = (count: number): Uint8Array => getRandomBytes(count);
