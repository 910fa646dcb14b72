/*
 * Checks when a link preview costs a request and what remains of it for the next account. The
 * sandbox counts the requests, so sharing, memory and storage are judged by their effect.
 */
import { storage } from '@/platform/storage';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { fetchLinkPreview } from './fetchLinkPreview';
import { watchStoredPreviews } from './storedPreviews';

const sandbox = setUpSandbox();
const ARTICLE = 'https://fieldnotes.example/lake-walks';
const FRIENDS_ONLY_POST = 'https://share.corvanta.example/getPost=120';
const DAY_MS = 86_400_000;
const timesAsked = async () => (await sandbox.requests('GET link-preview')).length;

beforeEach(() => signInAs(sandbox));

test.each([ARTICLE, 'https://unknown.example'])(
  '%s is asked for once, however many cards show it',
  async (url) => {
    // These two start together, so the second has to join the request in flight. The third call
    // comes after the answer and has to find it remembered.
    await Promise.all([fetchLinkPreview(url), fetchLinkPreview(url)]);
    await fetchLinkPreview(url);
    expect(await timesAsked()).toBe(1);
  },
);

test('a failure is not remembered', async () => {
  await sandbox.fail('GET link-preview');
  expect(await fetchLinkPreview(ARTICLE)).toBeNull();
  expect(await fetchLinkPreview(ARTICLE)).toMatchObject({ siteName: 'Field Notes' });
});

// The age must be below one day: 43,200,000 ms is still fresh and costs nothing, while exactly
// 86,400,000 ms is not and costs one request.
test.each([
  [DAY_MS / 2, 0],
  [DAY_MS, 1],
])('an entry stored %i ms ago costs %i requests', async (age, requests) => {
  await storage.setItem(`lp:v2:${ARTICLE}`, JSON.stringify({ at: Date.now() - age, data: { url: ARTICLE } }));
  await fetchLinkPreview(ARTICLE);
  expect(await timesAsked()).toBe(requests);
});

test('the next account does not get the preview of a post that it may not see', async () => {
  const stopWatching = watchStoredPreviews();
  // The article is stored as well, so that the last check can tell the removal of our own kinds
  // from a wipe of every preview.
  await fetchLinkPreview(ARTICLE);
  expect((await fetchLinkPreview(FRIENDS_ONLY_POST))?.description).toMatch(/Dinner/);

  await signInAs(sandbox, 'zoe');
  expect((await fetchLinkPreview(FRIENDS_ONLY_POST))?.description).toBeUndefined();
  expect(await storage.getItem(`lp:v2:${ARTICLE}`)).not.toBeNull();
  stopWatching();
});
