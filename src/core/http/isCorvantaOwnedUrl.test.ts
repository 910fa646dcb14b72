/*
 * Checks which addresses count as our own back end, and so may carry the member's token.
 */
import { FennikBaseUrl } from './baseUrls';
import { isCorvantaOwnedUrl } from './isCorvantaOwnedUrl';

test.each([
  undefined,
  '',
  'user/me',
  '/user/me',
  'post?link=https://foreign.test',
  `${FennikBaseUrl}user/me`,
  'https://corvanta.example',
  'HTTPS://API.CORVANTA.EXAMPLE/user',
  '//api.corvanta.example/user',
])('%p is ours', (url) => {
  expect(isCorvantaOwnedUrl(url)).toBe(true);
});

test.each([
  'https://corvanta.example:8443/',
  'https://notcorvanta.example/',
  'https://foreign.test?next=https://corvanta.example',
  'https://corvanta.example@foreign.test/',
  'https://foreign.test#@corvanta.example',
  'https://foreign.test#.corvanta.example',
  'https://foreign.test\\@corvanta.example',
  '  HTTPS://foreign.test/',
  'https:foreign.test',
  '\\\\foreign.test',
  'ftp://corvanta.example/',
])('%p is foreign', (url) => {
  expect(isCorvantaOwnedUrl(url)).toBe(false);
});
