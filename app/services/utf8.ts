/** Long argument lists overflow the stack of some phones. */
const CHUNK = 8192;

/** The text decoder of phones is written for streams and takes half a second per megabyte, so this one replaces it. */
export const fromUtf8 = (bytes: Uint8Array): string => {
  const units = new Uint16Array(Math.min(CHUNK, bytes.length) + 1);
  const pieces: string[] = [];
  let from = 0;
  while (from < bytes.length) {
    let to = 0;
    while (to < CHUNK && from < bytes.length) {
      const first = bytes[from++] ?? 0;
      if (first < 0x80) {
        units[to++] = first;
        continue;
      }
      const following = first < 0xe0 ? 1 : first < 0xf0 ? 2 : 3;
      let point = first & (0x3f >> following);
      for (let count = 0; count < following; count += 1) point = (point << 6) | ((bytes[from++] ?? 0) & 0x3f);
      if (point < 0x10000) {
        units[to++] = point;
      } else {
        units[to++] = 0xd7c0 + (point >> 10);
        units[to++] = 0xdc00 | (point & 0x3ff);
      }
    }
    pieces.push(String.fromCharCode.apply(null, units.subarray(0, to) as unknown as number[]));
  }
  return pieces.join('');
};
