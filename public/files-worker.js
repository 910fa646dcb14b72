// Serves the browser build's local files, which live in Cache Storage, so that a file has one
// address that pictures, players and uploads can all use and that outlasts a reload.
const CACHE_NAME = 'files';
const ROOT = '/__files/';

async function serve(request) {
  const stored = await caches.match(request.url, { cacheName: CACHE_NAME, ignoreSearch: true });
  if (!stored) return new Response(null, { status: 404 });

  // Players can only seek in a file that is served in ranges.
  const range = /^bytes=(\d+)-(\d*)$/.exec(request.headers.get('Range') ?? '');
  if (!range) return stored;
  const file = await stored.blob();
  const start = Number(range[1]);
  const end = Math.min(Number(range[2] || Infinity), file.size - 1);
  return new Response(file.slice(start, end + 1, file.type), {
    status: 206,
    headers: { 'Accept-Ranges': 'bytes', 'Content-Range': `bytes ${start}-${end}/${file.size}` },
  });
}

self.addEventListener('install', () => self.skipWaiting());
self.addEventListener('message', (event) => event.waitUntil(self.clients.claim()));
self.addEventListener('fetch', (event) => {
  const { origin, pathname } = new URL(event.request.url);
  if (origin === self.location.origin && pathname.startsWith(ROOT)) event.respondWith(serve(event.request));
});
