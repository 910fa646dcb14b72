/*
 * Checks which codes are found in texts and links, which of two codes stays pending, and how long
 * it lasts.
 */
import { device } from '@/testing/device';

import { parseInviteCodeFromText } from './parseRefCode';
import { captureInstallReferrerOnce, getPendingRefCode, storePendingRefCode } from './pendingRefCode';

afterEach(() => jest.useRealTimers());

// A bare code needs two characters, so "a" gives null. In "ab%" the broken escape cannot be
// decoded, and the search of the raw text finds "ab".
test.each([
  ['@abc', 'abc'],
  ['a', null],
  ['corvanta:r/QQ', 'QQ'],
  ['corvanta://join/XYZ', 'XYZ'],
  ['https://corvanta.example/r/B?ref=A', 'A'],
  ['https://corvanta.example/r/ab%', 'ab'],
  ['join me at https://corvanta.example/r/ABC today', 'ABC'],
  ['https://corvanta.example/about', null],
])('"%s" holds the code %s', (text, code) => {
  expect(parseInviteCodeFromText(text)).toBe(code);
});

test('a member id replaces another id, but never a name', async () => {
  const stored = [];
  for (const code of ['42', '43', 'abc', '44']) stored.push(await storePendingRefCode(code));

  expect(stored).toEqual([true, true, true, false]);
  expect(await getPendingRefCode()).toBe('abc');
});

test('a code lasts exactly 30 days', async () => {
  jest.useFakeTimers();
  await storePendingRefCode('abc');

  // This is 30 days to the millisecond; the limit itself still counts.
  jest.advanceTimersByTime(2_592_000_000);
  expect(await getPendingRefCode()).toBe('abc');
  jest.advanceTimersByTime(1);
  expect(await getPendingRefCode()).toBeNull();
});

test('the install referrer is asked for until it answers, and then never again', async () => {
  for (const referrer of ['unknown', 'utm_source=x&ref=%40abc', 'ref=later']) {
    device.phone.installReferrer = referrer;
    await captureInstallReferrerOnce();
  }
  expect(await getPendingRefCode()).toBe('abc');
});
