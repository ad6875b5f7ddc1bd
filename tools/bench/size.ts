/*
 * Adds up the gzipped size of the scripts that `index.html` names in its script tags, and counts
 * all scripts of the build for the note.
 */
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';
import type { Figure } from './report';

const MEGABYTE = 1024 * 1024;

/** Measures the scripts that the page loads before it can show anything. */
export const benchSize = (folder: string): Figure[] => {
  const page = readFileSync(join(folder, 'index.html'), 'utf8');
  const names = [...page.matchAll(/<script src="([^"]+)"/g)].map(([, name]) => name ?? '');
  // Each file is compressed by itself: 524,288 compressed bytes count as 0.5 MB.
  const sizes = names.map((name) => gzipSync(readFileSync(join(folder, name))).length / MEGABYTE);
  // Without this, an unmatched page would give 0 MB and pass the limit.
  if (sizes.length === 0) throw new Error('The page names no script.');
  const all = readdirSync(join(folder, '_expo'), { recursive: true, encoding: 'utf8' }).filter((name) => name.endsWith('.js'));
  return [
    {
      name: 'first script, compressed',
      value: sizes.reduce((sum, size) => sum + size, 0),
      unit: 'MB',
      limit: 1,
      note: `${names.length} files of the page; ${all.length} in all`,
    },
  ];
};
