/**
 * `npm run pictures` draws the pictures that are missing and writes the look-up tables from the files
 * present. With `--all` it also redraws those it drew itself; a file replaced by hand always stays.
 * Names after that (`ranks avatars`) limit the drawing to these folders.
 */
import { createHash } from 'node:crypto';
import fs from 'node:fs';
import path from 'node:path';
import sharp from 'sharp';

import { families } from './families';
import type { Picture } from './families/family';
import { needsDrawing } from './needs-drawing';
import { PICTURES, ROOT, writeTables } from './tables';

/** Fingerprints of the files that were drawn here. They tell our own drawings from files that somebody has replaced. */
const RECORD = path.join(__dirname, 'drawn.json');

const fingerprint = (content: Buffer): string => createHash('sha256').update(content).digest('hex').slice(0, 12);

const readRecord = (): Record<string, string> =>
  fs.existsSync(RECORD) ? (JSON.parse(fs.readFileSync(RECORD, 'utf8')) as Record<string, string>) : {};

const targetOf = ({ file }: Picture): string => (path.extname(file) ? path.join(ROOT, file) : path.join(PICTURES, `${file}.webp`));

const folderOf = ({ file }: Picture): string => path.basename(path.extname(file) ? path.dirname(file) : (file.split('/')[0] ?? ''));

const draw = async (picture: Picture): Promise<string> => {
  const { file, svg, quality = 70 } = picture;
  const target = targetOf(picture);
  const image = sharp(Buffer.from(svg));
  const content = await (
    file.endsWith('.png')
      ? image.png({ palette: true, quality: 95 })
      : file.endsWith('.jpg')
        ? image.jpeg({ quality: 90 })
        : image.webp({ quality, alphaQuality: 70, effort: 6 })
  ).toBuffer();
  fs.mkdirSync(path.dirname(target), { recursive: true });
  fs.writeFileSync(target, content);
  return fingerprint(content);
};

const main = async (): Promise<void> => {
  const words = process.argv.slice(2);
  const redraw = words.includes('--all');
  const folders = words.filter((word) => !word.startsWith('--'));
  const drawn = readRecord();

  const isWanted = (picture: Picture): boolean => {
    if (folders.length > 0 && !folders.includes(folderOf(picture))) return false;
    const target = targetOf(picture);
    return needsDrawing({
      present: fs.existsSync(target) ? fingerprint(fs.readFileSync(target)) : undefined,
      drawn: drawn[picture.file],
      redraw,
    });
  };

  const wanted = families().filter(isWanted);
  for (let at = 0; at < wanted.length; at += 16) {
    await Promise.all(
      wanted.slice(at, at + 16).map(async (picture) => {
        drawn[picture.file] = await draw(picture);
      }),
    );
  }
  const sorted = Object.fromEntries(Object.entries(drawn).sort(([one], [other]) => one.localeCompare(other, 'en', { numeric: true })));
  fs.writeFileSync(RECORD, `${JSON.stringify(sorted, null, 1)}\n`);
  writeTables();
  console.log(`${wanted.length} pictures drawn, tables written.`);
};

void main();
