import { getRandomBytes } from 'expo-crypto';

/** Cryptographically secure random bytes, for salts and passphrases. */
export const randomBytes = (count: number): Uint8Array => getRandomBytes(count);
