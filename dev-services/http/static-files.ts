/*
 * Answers GET and HEAD requests from a folder on disk and keeps the prepared bytes in memory. The
 * returned handler turns the path into an ordered list of candidate files, and the first one that
 * `load` finds is sent in an encoding that the client names. The cache belongs to one call of
 * `staticFiles` and is shared by all requests to that handler. A result of false means that
 * nothing has been written, so the caller still has to answer.
 */
import { createHash } from 'node:crypto';
import { readFile, stat } from 'node:fs/promises';
import type { IncomingMessage, ServerResponse } from 'node:http';
import path from 'node:path';
import { promisify } from 'node:util';
import { brotliCompress, constants, gzip } from 'node:zlib';

const TYPES: Readonly<Record<string, string>> = {
  '.css': 'text/css; charset=utf-8',
  '.html': 'text/html; charset=utf-8',
  '.ico': 'image/x-icon',
  '.jpg': 'image/jpeg',
  '.js': 'text/javascript; charset=utf-8',
  '.json': 'application/json; charset=utf-8',
  '.lottie': 'application/zip',
  '.map': 'application/json; charset=utf-8',
  '.otf': 'font/otf',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.ttf': 'font/ttf',
  '.txt': 'text/plain; charset=utf-8',
  '.wasm': 'application/wasm',
  '.webp': 'image/webp',
  '.woff2': 'font/woff2',
};
/**
 * Other types are sent as they are. Fonts in .woff2 and most pictures are compressed already.
 */
const COMPRESSIBLE = new Set(['.css', '.html', '.js', '.json', '.map', '.otf', '.svg', '.ttf', '.txt', '.wasm']);
/** Matches the content hash that the web build adds to the names of scripts and assets. */
const HASHED = /[-.][0-9a-f]{20,}\./;

type Encoding = 'br' | 'gzip' | 'identity';
const compressors: Readonly<Record<Encoding, (content: Buffer) => Promise<Buffer>>> = {
  br: (content) => promisify(brotliCompress)(content, { params: { [constants.BROTLI_PARAM_QUALITY]: 6 } }),
  gzip: (content) => promisify(gzip)(content),
  identity: async (content) => content,
};

interface Ready {
  modified: number;
  content: Buffer;
  tag: string;
}

/** Serves the files of a single-page web build. Each file is compressed once and then cached. */
export const staticFiles = (folder: string) => {
  const root = path.resolve(folder);
  // By encoding and file, so one file can have up to three entries. A changed file replaces its
  // entry.
  const ready = new Map<string, Ready>();

  const load = async (file: string, encoding: Encoding): Promise<Ready | undefined> => {
    // A missing file and a folder both give undefined, which moves the handler on to its next
    // candidate.
    const found = await stat(file).catch(() => undefined);
    if (!found?.isFile()) return undefined;
    const key = `${encoding}:${file}`;
    const known = ready.get(key);
    // The file's time is checked on each request, so a new build shows up without a restart.
    if (known?.modified === found.mtimeMs) return known;
    const original = await readFile(file);
    // The tag is hashed from the uncompressed content, so it survives a rebuild that changes only
    // the file's time. The encoding is part of it because the compressed bytes differ.
    const made: Ready = {
      modified: found.mtimeMs,
      content: await compressors[encoding](original),
      tag: `"${createHash('sha1').update(original).digest('base64url')}-${encoding}"`,
    };
    ready.set(key, made);
    return made;
  };

  /**
   * Returns whether it has answered. Everybody gets the application's page at "/". For other paths without a file, only
   * clients that accept HTML get it.
   */
  return async (request: IncomingMessage, response: ServerResponse, pathname: string): Promise<boolean> => {
    if (request.method !== 'GET' && request.method !== 'HEAD') return false;
    const accepted = String(request.headers['accept-encoding'] ?? '');
    const preferred: Encoding = /\bbr\b/.test(accepted) ? 'br' : /\bgzip\b/.test(accepted) ? 'gzip' : 'identity';

    let wanted: string;
    try {
      // Throws on malformed escapes such as "%zz". `join` also resolves "..", which the check of
      // the prefix below relies on.
      wanted = path.join(root, decodeURIComponent(pathname));
    } catch {
      return false;
    }
    const wantsPage = pathname === '/' || String(request.headers.accept ?? '').includes('text/html');
    // With the root /srv/web, "/../x" becomes /srv/x and is dropped. The added separator also
    // keeps out a neighbour such as /srv/web-old. For "/", the first candidate is the folder
    // itself, which `load` rejects, so index.html follows.
    const candidates = [...(wanted.startsWith(root + path.sep) ? [wanted] : []), ...(wantsPage ? [path.join(root, 'index.html')] : [])];

    for (const file of candidates) {
      const extension = path.extname(file).toLowerCase();
      const encoding = COMPRESSIBLE.has(extension) ? preferred : 'identity';
      const found = await load(file, encoding);
      if (!found) continue;
      const headers: Record<string, string> = {
        'Content-Type': TYPES[extension] ?? 'application/octet-stream',
        'Cache-Control': HASHED.test(path.basename(file)) ? 'public, max-age=31536000, immutable' : 'no-cache',
        ETag: found.tag,
        Vary: 'Accept-Encoding',
        'X-Content-Type-Options': 'nosniff',
      };
      // The client's copy is still current, so it gets the headers without the content.
      if (request.headers['if-none-match'] === found.tag) {
        response.writeHead(304, headers).end();
        return true;
      }
      if (encoding !== 'identity') headers['Content-Encoding'] = encoding;
      headers['Content-Length'] = String(found.content.length);
      // HEAD gets the same headers as GET, including the length, but no content.
      response.writeHead(200, headers).end(request.method === 'HEAD' ? undefined : found.content);
      return true;
    }
    return false;
  };
};
