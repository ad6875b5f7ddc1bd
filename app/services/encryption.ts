/*
 * Turns text or JSON values into salted base64 records under a passphrase, and back. The bytes of
 * a record are the 8-byte marker, the 8-byte salt and the ciphertext, in that order. Encryption
 * draws a new salt for each record and decryption reads it from there, so both derive the same key
 * and IV.
 */
import { cbc } from '@noble/ciphers/aes.js';
import { md5 } from '@noble/hashes/legacy.js';
import { randomBytes } from 'app/platform/random-bytes';
import { fromBase64, toBase64 } from './base64';
import { fromUtf8 } from './utf8';

const MARKER = new TextEncoder().encode('Salted__');
const SALT_LENGTH = 8;
const HEADER_LENGTH = MARKER.length + SALT_LENGTH;

const joined = (...parts: Uint8Array[]): Uint8Array => {
  const whole = new Uint8Array(parts.reduce((length, part) => length + part.length, 0));
  let offset = 0;
  for (const part of parts) {
    whole.set(part, offset);
    offset += part.length;
  }
  return whole;
};

/** Derives the key as OpenSSL does, with one round of MD5, because records of earlier versions must stay readable. */
const cipherFor = (passPhrase: string, salt: Uint8Array) => {
  const secret = joined(new TextEncoder().encode(passPhrase), salt);
  const first = md5(secret);
  const second = md5(joined(first, secret));
  const third = md5(joined(second, secret));
  // An MD5 digest has 16 bytes, so the first two form the 32-byte key of AES-256 and the third is
  // the IV.
  return cbc(joined(first, second), third);
};

/** The salted format of `openssl enc -aes-256-cbc -md md5`. */
export const encryptText = (text: string, passPhrase: string): string => {
  const salt = randomBytes(SALT_LENGTH);
  return toBase64(joined(MARKER, salt, cipherFor(passPhrase, salt).encrypt(new TextEncoder().encode(text))));
};

export const encrypt = (value: unknown, passPhrase: string): string => encryptText(JSON.stringify(value), passPhrase);

export const decryptText = (text: string, passPhrase: string): string => {
  const bytes = fromBase64(text);
  // Text shorter than the marker fails here too, because a missing byte is undefined and equals no
  // marker byte.
  if (!MARKER.every((byte, position) => bytes[position] === byte)) throw new Error('Not an encrypted record');
  return fromUtf8(cipherFor(passPhrase, bytes.subarray(MARKER.length, HEADER_LENGTH)).decrypt(bytes.subarray(HEADER_LENGTH)));
};

export const decrypt = (text: string, passPhrase: string): unknown => JSON.parse(decryptText(text, passPhrase)) as unknown;
