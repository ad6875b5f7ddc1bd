// Stores the application in the browser, so that it opens at once and without a network, like an installed one on a phone.
// The build replaces the two placeholders below.
const VERSION = '__VERSION__';
const FILES = __FILES__;

/** Pictures that were stored when first seen. Their names change with their content, so they fit every version. */
const SEEN = 'seen';
const LANES = 4;

const find = (address) => caches.match(address, { ignoreVary: true });

const fetchFile = async (address) => {
  const answer = await fetch(address);
  // Some hosts, and the login pages of public networks, answer with a page instead of the file.
  if (!answer.ok || answer.headers.get('Content-Type')?.includes('text/html')) throw new Error(`No file ${address}`);
  return answer;
};

/** Servers return the page only to requests that accept HTML. */
const fetchPage = async () => {
  const answer = await fetch('/', { cache: 'no-cache', headers: { Accept: 'text/html' } });
  const scripts = (await answer.clone().text()).match(/\/_expo\/[^"]+\.js/g) ?? [];
  // A new version may have been published at this very moment. Its page doesn't fit this list of files.
  if (scripts.length === 0 || !scripts.every((name) => FILES.includes(name))) throw new Error('No page of this version');
  return answer;
};

/**
 * Reuses files that an interrupted attempt or an older version has stored. The page comes last, so once it is stored,
 * everything is.
 */
const install = async () => {
  const cache = await caches.open(VERSION);
  const missing = [...FILES];
  const fetchInTurn = async () => {
    for (let name = missing.shift(); name; name = missing.shift()) {
      if (!(await cache.match(name, { ignoreVary: true }))) await cache.put(name, (await find(name)) ?? (await fetchFile(name)));
    }
  };
  await Promise.all(Array.from({ length: LANES }, fetchInTurn));
  await cache.put('/', await fetchPage());
  await self.skipWaiting();
};

const startOf = (clientId) => `/?started=${clientId}`;

/** Pages of an older version still request its scripts, so these stay until the last such page is closed. */
const removeOld = async () => {
  const old = (await caches.keys()).filter((name) => name !== VERSION && name !== SEEN);
  const { installing, waiting } = self.registration;
  if (old.length === 0 || installing || waiting) return;
  const cache = await caches.open(VERSION);
  const pages = await self.clients.matchAll({ type: 'window', includeUncontrolled: true });
  const starts = await Promise.all(pages.map(({ id }) => cache.match(startOf(id))));
  if (starts.every(Boolean)) await Promise.all(old.map((name) => caches.delete(name)));
};

/** Opens the stored page at once. Meanwhile, the browser looks for a newer version, which the next start opens. */
const openPage = async (request) => (await (await caches.open(VERSION)).match('/', { ignoreVary: true })) ?? fetch(request);

const afterStart = async (clientId) => {
  await (await caches.open(VERSION)).put(startOf(clientId), new Response());
  await removeOld();
};

const openFile = async (event) => {
  const kept = await find(event.request);
  if (kept) return kept;
  const answer = await fetch(event.request);
  if (answer.ok && new URL(event.request.url).pathname.startsWith('/assets/')) {
    const copy = answer.clone();
    event.waitUntil(caches.open(SEEN).then((cache) => cache.put(event.request, copy)));
  }
  return answer;
};

self.addEventListener('install', (event) => event.waitUntil(install()));
self.addEventListener('activate', (event) => event.waitUntil(self.clients.claim()));
self.addEventListener('fetch', (event) => {
  const { request, resultingClientId } = event;
  const { origin, pathname } = new URL(request.url);
  if (request.method !== 'GET' || origin !== self.location.origin) return;
  if (/^\/(_expo|assets)\//.test(pathname)) event.respondWith(openFile(event));
  else if (request.mode === 'navigate' && pathname === '/') {
    const page = openPage(request);
    event.respondWith(page);
    event.waitUntil(page.then(() => afterStart(resultingClientId)));
  }
});
