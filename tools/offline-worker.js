// A phone has the whole application installed; this keeps it in the browser, so that it opens without a network too.
// The build puts the files in place of the two names below.
const VERSION = '__VERSION__';
const FILES = __FILES__;

// The page itself is only given to those who ask for a page.
const PAGE = new Request('/', { headers: { Accept: 'text/html' } });

self.addEventListener('install', (event) => {
  event.waitUntil(caches.open(VERSION).then((cache) => cache.addAll([PAGE, ...FILES])).then(() => self.skipWaiting()));
});

self.addEventListener('activate', (event) => {
  const isOld = (name) => name !== VERSION;
  event.waitUntil(
    caches.keys().then((names) => Promise.all(names.filter(isOld).map((name) => caches.delete(name)))).then(() => self.clients.claim()),
  );
});

const isBuilt = ({ origin, pathname }) => origin === self.location.origin && /^\/(_expo|assets)\//.test(pathname);

const fromCacheFirst = async (request) => {
  const cache = await caches.open(VERSION);
  const kept = await cache.match(request);
  if (kept) return kept;
  const answer = await fetch(request);
  if (answer.ok) await cache.put(request, answer.clone());
  return answer;
};

self.addEventListener('fetch', (event) => {
  const { request } = event;
  if (request.method !== 'GET') return;
  const address = new URL(request.url);
  if (isBuilt(address)) event.respondWith(fromCacheFirst(request));
  else if (request.mode === 'navigate' && address.pathname === '/') {
    event.respondWith(fetch(request).catch(() => caches.match('/', { ignoreVary: true })));
  }
});
