/*
 * Publishes small versions of a site from a local server and checks that its offline worker opens
 * one whole version at a time. `withHost` hands the test a mutable `host`, which the server
 * consults on each request, so the test can silence the network, swap the version or lose a file
 * between two page starts. The tabs stay open on purpose: later steps compare a page from before
 * the update with one started after it.
 */
import assert from 'node:assert/strict';
import { existsSync, mkdirSync, mkdtempSync, readFileSync, rmSync, writeFileSync } from 'node:fs';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { tmpdir } from 'node:os';
import { extname, join } from 'node:path';
import { test } from 'node:test';
import { chromium, type BrowserContext, type Page } from 'playwright-core';
import { findChromium } from '../tools/chromium.mjs';
import { writeOfflineWorker } from '../tools/prepare.mjs';
import { eventually, installed } from './harness';

/**
 * Browsers refuse a module script without a JavaScript MIME type, so `.js` needs its entry here.
 */
const TYPES: Record<string, string> = { '.html': 'text/html', '.js': 'text/javascript' };

/** Publishes a minimal page with one script, which loads a second one on request. */
const publish = (parent: string, version: string): string => {
  const folder = join(parent, version);
  mkdirSync(join(folder, '_expo'), { recursive: true });
  // The title starts empty and is set by the main script. `start` relies on this to know that the
  // script has run, and the tests read the version from it.
  writeFileSync(join(folder, 'index.html'), `<title></title><script type="module" src="/_expo/main-${version}.js"></script>`);
  writeFileSync(
    join(folder, `_expo/main-${version}.js`),
    `
    document.title = '${version}';
    window.openLater = () => import('/_expo/later-${version}.js').then((module) => module.name);
    navigator.serviceWorker.register('/offline-worker.js').then((registration) => registration.active && registration.update());`,
  );
  writeFileSync(join(folder, `_expo/later-${version}.js`), `export const name = 'later ${version}';`);
  // Comes last, when the page and both scripts are already in the folder.
  writeOfflineWorker(folder);
  return folder;
};

/**
 * Change this object in place. The server closes over it, so a new object would have no effect on
 * the answers.
 */
interface Host {
  folder: string;
  /** Accepts every request, but answers none. */
  isSilent?: boolean;
  /** Requests for these files fail. */
  missing?: RegExp;
}

const withHost = async (steps: (host: Host, origin: string, parent: string, context: BrowserContext) => Promise<void>): Promise<void> => {
  const parent = mkdtempSync(join(tmpdir(), 'versions-'));
  const host: Host = { folder: publish(parent, 'one') };
  const server = createServer((request, response) => {
    // Returning without a response leaves the request pending, which differs from being offline,
    // where it would fail at once.
    if (host.isSilent) return;
    const path = join(host.folder, request.url === '/' ? 'index.html' : (request.url ?? ''));
    const isThere = existsSync(path) && !host.missing?.test(path);
    // `no-store` keeps the browser's HTTP cache out of play, so a page that opens without the
    // network owes it to the worker.
    response.writeHead(isThere ? 200 : 404, { 'Cache-Control': 'no-store', 'Content-Type': TYPES[extname(path)] ?? '' });
    response.end(isThere ? readFileSync(path) : '');
  });
  // Port 0 lets the system choose a free port, which is read back from `server.address()` below.
  await new Promise<void>((resolve) => server.listen(0, '127.0.0.1', resolve));
  const browser = await chromium.launch({ executablePath: findChromium() });
  try {
    await steps(host, `http://127.0.0.1:${(server.address() as AddressInfo).port}`, parent, await browser.newContext());
  } finally {
    await browser.close();
    // Requests left pending by `isSilent` would otherwise keep their connections, and with them
    // the server, open.
    server.closeAllConnections();
    server.close();
    rmSync(parent, { recursive: true });
  }
};

const start = async (context: BrowserContext, origin: string): Promise<Page> => {
  const page = await context.newPage();
  await page.goto(origin);
  await page.waitForFunction(() => document.title !== '');
  return page;
};
/**
 * Passed as a string, because `openLater` exists just in the page, where the main script puts it
 * on `window`.
 */
const openLater = (page: Page): Promise<unknown> => page.evaluate('openLater()');
const stored = (page: Page): Promise<string[]> => page.evaluate(() => caches.keys());

test('opens one complete version at every start, whatever the network and the other tabs do', () =>
  withHost(async (host, origin, parent, context) => {
    const first = await start(context, origin);
    await installed(first);

    host.isSilent = true;
    assert.equal(await openLater(await start(context, origin)), 'later one');

    // `later-two` is missing, so version two can't be stored completely.
    Object.assign(host, { folder: publish(parent, 'two'), isSilent: false, missing: /later-two/ });
    const second = await start(context, origin);
    // A second cache name shows that the update has begun, and the check below waits until no
    // worker is installing any more. A page started earlier could miss the half-finished state.
    await eventually(
      () => stored(second),
      (names) => names.length === 2,
    );
    await eventually(() => second.evaluate(async () => !(await navigator.serviceWorker.getRegistration())?.installing), Boolean);
    const third = await start(context, origin);
    assert.equal(await third.title(), 'one', 'half an update opens nothing');

    // Opens no page while the workers change: the browser itself can lose such a start, whatever the worker does.
    await first.evaluate(() => navigator.serviceWorker.addEventListener('controllerchange', () => (document.title = 'renewed')));
    host.missing = undefined;
    // Asks for the update again on each poll, since one attempt can fail. The first tab's title
    // turns to "renewed" once a new worker controls it, although the tab still runs the code of
    // version one.
    await eventually(
      async () => {
        await third.evaluate(() =>
          navigator.serviceWorker
            .getRegistration()
            .then((found) => found?.update())
            .catch(() => undefined),
        );
        return first.title();
      },
      (title) => title === 'renewed',
    );
    await installed(first);
    const fourth = await start(context, origin);
    assert.equal(await fourth.title(), 'two');
    host.isSilent = true;
    assert.equal(await openLater(fourth), 'later two');
    assert.equal(await openLater(first), 'later one', 'a page open since before the update');

    // Leaves two tabs: the fourth, already on version two, and the first, which moves over by
    // reloading while the server is still silent. With no tab left on version one, a single cache
    // must remain.
    await Promise.all(
      context
        .pages()
        .filter((page) => page !== fourth && page !== first)
        .map((page) => page.close()),
    );
    await first.reload();
    await first.reload();
    assert.equal(await openLater(first), 'later two');
    await eventually(
      () => stored(first),
      (names) => names.length === 1,
    );
  }));
