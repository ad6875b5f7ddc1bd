// A phone has the whole application installed; this keeps it in the browser, so that it opens at once and without a
// network too. The build puts the files in place of the two names below.
const VERSION = '__VERSION__';
const FILES = __FILES__;

/** Pictures that joined when first seen. Their names change with their content, so they serve every version. */
const SEEN = 'seen';
const LANES = 4;

const find = (address) => caches.match(address, { ignoreVary: true });

const fetchFile = async (address) => {
  const answer = await fetch(address);
  // Some hosts, and the sign-in pages of public networks, answer with a page in place of the file.
  if (!answer.ok || answer.headers.get('Content-Type')?.includes('text/html')) throw new Error(`No file ${address}`);
  return answer;
};

/** The page itself is only given to those who ask for a page. */
const fetchPage = async () => {
  const answer = await fetch('/', { cache: 'no-cache', headers: { Accept: 'text/html' } });
  const scripts = (await answer.clone().text()).match(/\/_expo\/[^"]+\.js/g) ?? [];
  // Published in this very moment, it may be of another version than this list.
  if (scripts.length === 0 || !scripts.every((name) => FILES.includes(name))) throw new Error('No page of this version');
  return answer;
};

/** What an interrupted try or an older version left need not be fetched again. The page comes last: with it all is there. */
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

/** Pages opened with an older version go on asking for its scripts, so these stay until the last such page is gone. */
const removeOld = async () => {
  const old = (await caches.keys()).filter((name) => name !== VERSION && name !== SEEN);
  const { installing, waiting } = self.registration;
  if (old.length === 0 || installing || waiting) return;
  const cache = await caches.open(VERSION);
  const pages = await self.clients.matchAll({ type: 'window', includeUncontrolled: true });
  const starts = await Promise.all(pages.map(({ id }) => cache.match(startOf(id))));
  if (starts.every(Boolean)) await Promise.all(old.map((name) => caches.delete(name)));
};

/** The stored page opens at once; the browser looks for a newer version beside it, which the next start then opens. */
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
