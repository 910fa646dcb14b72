import { expect, type Page, type Request } from '@playwright/test';

const QUIET_MS = 250;
const AWAITED_KINDS = new Set(['xhr', 'fetch', 'script', 'image', 'font']);

/** Gives a function that resolves once the page's requests have come to rest. Streams do not count. */
export function watchTraffic(page: Page): () => Promise<void> {
  const open = new Set<Request>();
  let lastChangeAt = 0;

  function noteEnd(request: Request) {
    if (open.delete(request)) lastChangeAt = Date.now();
  }

  page.on('request', (request) => {
    if (request.isNavigationRequest() && request.frame() === page.mainFrame()) open.clear();
    if (AWAITED_KINDS.has(request.resourceType()) && !request.url().includes('/socket.io/'))
      open.add(request);
  });
  page.on('requestfinished', noteEnd);
  page.on('requestfailed', noteEnd);

  return async () => {
    lastChangeAt = Date.now();
    await expect
      .poll(() => open.size === 0 && Date.now() - lastChangeAt >= QUIET_MS, {
        intervals: [100],
        message: 'requests come to rest',
        // The benchmark has no settings of the tests.
        timeout: 30_000,
      })
      .toBe(true);
  };
}
