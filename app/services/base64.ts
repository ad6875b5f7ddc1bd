/**
 * Converts between bytes and Base64 text with two lookup tables that are filled once when the
 * module loads. Encoding turns three bytes into four characters, and decoding collects six bits
 * per character until a byte is complete.
 */
const ALPHABET = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789+/';
const CODES = Uint8Array.from(ALPHABET, (character) => character.charCodeAt(0));
/**
 * 255 marks codes outside the alphabet, whose own values end at 63.
 */
const VALUES = new Uint8Array(128).fill(255);
CODES.forEach((code, value) => {
  VALUES[code] = value;
});
const PADDING = 61;
/** Long argument lists overflow the stack of some phones. */
const CHUNK = 8192;

/** Works on byte codes instead of strings, so that encoding megabytes doesn't block the screen. */
export const toBase64 = (bytes: Uint8Array): string => {
  const codes = new Uint8Array(Math.ceil(bytes.length / 3) * 4);
  for (let from = 0, to = 0; from < bytes.length; from += 3) {
    // The bytes 77, 97 and 110 form 5071214, which splits into 19, 22, 5 and 46: "TWFu". Missing
    // bytes count as 0, so 77 alone gives "TQ==".
    const triple = ((bytes[from] ?? 0) << 16) | ((bytes[from + 1] ?? 0) << 8) | (bytes[from + 2] ?? 0);
    codes[to++] = CODES[triple >> 18] ?? 0;
    codes[to++] = CODES[(triple >> 12) & 63] ?? 0;
    codes[to++] = from + 1 < bytes.length ? (CODES[(triple >> 6) & 63] ?? 0) : PADDING;
    codes[to++] = from + 2 < bytes.length ? (CODES[triple & 63] ?? 0) : PADDING;
  }
  const pieces: string[] = [];
  for (let start = 0; start < codes.length; start += CHUNK) {
    pieces.push(String.fromCharCode.apply(null, codes.subarray(start, start + CHUNK) as unknown as number[]));
  }
  return pieces.join('');
};

export const fromBase64 = (text: string): Uint8Array => {
  const length = text.endsWith('==') ? text.length - 2 : text.endsWith('=') ? text.length - 1 : text.length;
  // Padding is already excluded: "TQ==" has length 2, and 6 / 4 rounds down to one byte.
  const bytes = new Uint8Array(Math.floor((length * 3) / 4));
  let bits = 0;
  let held = 0;
  let to = 0;
  for (let place = 0; place < length; place += 1) {
    const value = VALUES[text.charCodeAt(place)] ?? 255;
    if (value === 255) throw new Error('Not a Base64 text');
    // Old bits are never cleared. They may be shifted out at the top, because at most the lowest
    // 12 bits are still needed.
    held = (held << 6) | value;
    bits += 6;
    if (bits >= 8) {
      bits -= 8;
      bytes[to++] = (held >> bits) & 255;
    }
  }
  return bytes;
};
