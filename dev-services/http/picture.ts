import { crc32, deflateSync } from 'node:zlib';

const chunk = (type: string, data: Buffer): Buffer => {
  const body = Buffer.concat([Buffer.from(type, 'latin1'), data]);
  const length = Buffer.alloc(4);
  length.writeUInt32BE(data.length);
  const check = Buffer.alloc(4);
  check.writeUInt32BE(crc32(body));
  return Buffer.concat([length, body, check]);
};

const COLOURS = [
  [0, 63, 135],
  [206, 17, 38],
  [0, 107, 63],
  [181, 92, 0],
  [94, 53, 140],
  [0, 117, 128],
] as const;
const GOLD = [253, 193, 22] as const;

/**
 * Draws a round badge on a transparent background. The caller derives the colour from the name, so a badge always looks
 * the same.
 */
const draw = (size: number, colour: readonly [number, number, number]): Buffer => {
  const rows = Buffer.alloc((size * 4 + 1) * size);
  const middle = (size - 1) / 2;
  for (let y = 0; y < size; y += 1) {
    for (let x = 0; x < size; x += 1) {
      const radius = Math.hypot(x - middle, y - middle) / (size / 2);
      const isGold = radius > 0.84 || Math.abs(x - middle) + Math.abs(y - middle) < size * 0.2;
      const [red, green, blue] = isGold ? GOLD : colour;
      const alpha = Math.round(255 * Math.min(1, Math.max(0, (1 - radius) * (size / 2))));
      rows.set([red, green, blue, alpha], y * (size * 4 + 1) + 1 + x * 4);
    }
  }
  const header = Buffer.alloc(13);
  header.writeUInt32BE(size, 0);
  header.writeUInt32BE(size, 4);
  header.set([8, 6, 0, 0, 0], 8);
  return Buffer.concat([
    Buffer.from([0x89, 0x50, 0x4e, 0x47, 0x0d, 0x0a, 0x1a, 0x0a]),
    chunk('IHDR', header),
    chunk('IDAT', deflateSync(rows)),
    chunk('IEND', Buffer.alloc(0)),
  ]);
};

const made = new Map<string, Buffer>();

/** Returns a picture for any path on the picture host, in the size given at the end of the file name. */
export const pictureFor = (path: string): { content: Buffer; type: string } => {
  const [, name = path, sizeText = '100'] = /^(.*?)_?(50|100|200|300|400)?\.\w+$/.exec(path) ?? [];
  const size = Number(sizeText);
  const colour = COLOURS[crc32(name) % COLOURS.length] ?? COLOURS[0];
  const key = `${colour.join()}:${size}`;
  const content = made.get(key) ?? draw(size, colour);
  made.set(key, content);
  return { content, type: 'image/png' };
};
