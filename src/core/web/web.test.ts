/*
 * Tests the web helpers together: the shape check of addresses on its own, the public address and
 * the page preview against the sandbox, whose answers are set before a call.
 */
import { FennikBaseUrl } from '@/core/http/baseUrls';
import { setUpSandbox } from '@/testing/sandbox';

import { fetchPreviewLinkByUrl } from './fetchPreviewLinkByUrl';
import { getPublicIp } from './getPublicIp';
import { isValidUrl } from './isValidUrl';

const sandbox = setUpSandbox();

it.each([
  ['HTTPS://a-b.example.com:8080/x/y_z?q=1&r=%20#top', true],
  ['localhost:3000', true],
  ['300.1.1.999', true],
  ['http://[::1]:80/', true],
  ['abc:80', true],
  ['ftp://example.com', false],
  ['http://ab', false],
  ['1.2.3', false],
  ['a-.com', false],
  ['shop-it', false],
  ['me@example.com', false],
  ['example.com/a b', false],
  ['example.com#a.b', false],
])('takes %s for an address: %s', (text, expected) => {
  expect(isValidUrl(text)).toBe(expected);
});

it('refuses long near-addresses without hanging', () => {
  // The closing "!" spoils each text only at its very end, where a backtracking pattern would
  // start trying every split.
  expect(['a-', 'a.', '1:', 'a/'].some((piece) => isValidUrl(`${piece.repeat(200_000)}!`))).toBe(false);
});

it('never takes an error page for the public address', async () => {
  expect(await getPublicIp()).toBe('203.0.113.24');
  await sandbox.fail('GET user/me');
  await expect(getPublicIp(`${FennikBaseUrl}user/me`)).rejects.toThrow('Unable to get IP address.');
});

it('previews a page only when it has all three tags', async () => {
  // No description yet, a second title that must not replace the first, and an image that is there
  // but empty.
  const tags =
    '<meta property=og:title content=Hi><meta property=og:title content=No><meta property=og:image content>';
  async function preview(html: string) {
    await sandbox.answer('GET user/me', html);
    return fetchPreviewLinkByUrl(`${FennikBaseUrl}user/me`);
  }

  expect(await preview(tags)).toBeNull();
  // With the description there, the empty image counts as present: it gives an empty list and not
  // null.
  expect(await preview(`${tags}<meta property=og:description content=A&amp;B>`)).toEqual({
    title: 'Hi',
    description: 'A&B',
    image: [],
    favicon: '',
  });
});
