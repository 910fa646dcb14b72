import { renderHook } from '@testing-library/react-native';
import { I18nManager } from 'react-native';

import { checkUserOnline } from '@/core/format/checkUserOnline';
import { dotted } from '@/core/format/dotted';
import { downsample } from '@/core/format/downsample';
import { formatDuration } from '@/core/format/formatDuration';
import { HASHTAG_RE, normHashtag, regexSymbol1 } from '@/core/format/hashtags';
import { hexToRgba } from '@/core/format/hexToRgba';
import { writeDate } from '@/core/format/intl';
import { cutKeepingMarkup, mentionIdsOf, plainMentions } from '@/core/format/mentions';
import { getName, getNameCollection } from '@/core/format/names';
import { adjustTimezone, timezoneData } from '@/core/format/timezones';
import { cleanProfileUrl, isImageUrl, isTikTokDomain, reduceLink } from '@/core/format/urls';
import { noteServerTime } from '@/core/http/serverClock';
import { env } from '@/env';
import { useTimeAgo } from '@/i18n/useTimeAgo';
import { HOUR_MS, MINUTE_MS } from '@/lib/durations';

test.each([
  [{ firstName: 'First', lastName: 'Last' }, 'First Last', 'First Last '],
  [{ firstName: 'First', username: 'user1' }, 'First', 'First '],
  [{ displayName: 'Shown', username: 'user1' }, 'Shown', 'user1 '],
  [{ username: 'user1' }, 'user1', 'user1 '],
  [undefined, '', '...'],
])('%j is shown as "%s" and stored as "%s"', (user, shown, stored) => {
  expect([getName(user), getNameCollection(user)]).toEqual([shown, stored]);
});

test('addresses', () => {
  expect(cleanProfileUrl('store/https://a.test/https://b.test/1.jpg')).toBe('https://b.test/1.jpg');
  expect(cleanProfileUrl('http://a.test/1.jpg')).toBe('http://a.test/1.jpg');
  expect(reduceLink('https://a.test/x/a%20b.jpg?v=1#top')).toBe('x/a%20b.jpg');
  expect(() => reduceLink('x/a.jpg')).toThrow();
  expect(['photo.JPG', 'photo.jpg?x=1'].map(isImageUrl)).toEqual([true, false]);
  const hosts = [`https://www.${env.shortVideoDomain}/v`, `https://not${env.shortVideoDomain}`, 'nonsense'];
  expect(hosts.map(isTikTokDomain)).toEqual([true, false, false]);
});

test('colours', () => {
  expect(hexToRgba('#abc', 0.4)).toBe('rgba(170, 187, 204, 0.4)');
  expect(hexToRgba('#00000080')).toBe('rgba(0, 0, 0, 1)');
});

test.each([
  ['#café_2024', '#café_2024'],
  ['in #東京!', '#東京'],
  ['#rock-n-roll', '#rock'],
  ['#x²🙂', '#x²'],
])('the hashtag of %s is %s', (text, tag) => {
  expect(HASHTAG_RE.exec(text)?.[0]).toBe(tag);
});

test('a hashtag inside a nearby markup is not one', () => {
  const texts = ['hello #tag', '#[see #tag](7)', `#[${'🙂'.repeat(50)}#tag`, `#[${'a'.repeat(51)}#tag`];
  expect(texts.map((text) => regexSymbol1.exec(text)?.[1])).toEqual(['tag', undefined, undefined, 'tag']);
});

test('hashtag keys', () => {
  expect(['%23Caf%C3%A9', '##Tag ', ' #tag', '100%', 'e\u0301'].map(normHashtag)).toEqual([
    'café',
    'tag',
    '#tag',
    '100%',
    'é',
  ]);
});

test('mentions', () => {
  expect(cutKeepingMarkup('hi @[Name](12) there', 5)).toBe('hi @[Name](12)');
  expect(cutKeepingMarkup('hi @[Name](12) there', 3)).toBe('hi ');
  expect(cutKeepingMarkup('hi 🎉 there', 4)).toBe('hi ');
  expect(plainMentions('hi @[Name](12) and @[Other](x9)')).toBe('hi @Name and @[Other](x9)');
  expect(mentionIdsOf('@[A](1) @[B](2) @[A](1)')).toEqual(['1', '2']);
});

test('voice notes', () => {
  expect([-5, NaN, 1499, 1500, 59_500, 3_600_000].map(formatDuration)).toEqual([
    '0:00',
    '0:00',
    '0:01',
    '0:02',
    '1:00',
    '60:00',
  ]);
  expect(downsample([0.1, 0.456, 0.9, 0.2], 2)).toEqual([0.46, 0.9]);
  expect(downsample([0.1, NaN], 4)).toEqual([0.1, 0.1, 0, 0]);
  expect(downsample([])).toEqual([]);
});

test('times', () => {
  expect(adjustTimezone('2024-05-01T10:00:00.000Z', 1, -5)).toBe('2024-05-01T16:00:00.000Z');
  expect(timezoneData[12]).toEqual({ id: 12, name: '(GMT+0) Greenwich Mean Time', value: 0 });
  expect(timezoneData.at(-1)?.value).toBe(12);
  expect([Date.now() - 119_000, Date.now() - 121_000, 'soon', null].map(checkUserOnline)).toEqual([
    true,
    false,
    false,
    false,
  ]);
});

test('on a phone whose clock is wrong, how long ago something was goes by the server’s', async () => {
  const now = Date.now();
  const inTime = now - 5 * HOUR_MS;
  noteServerTime(inTime, now, now);
  expect([inTime, inTime - 3 * MINUTE_MS].map(checkUserOnline)).toEqual([true, false]);
  const { result } = await renderHook(() => useTimeAgo(new Date(inTime - 3 * MINUTE_MS).toISOString()));
  expect(result.current).toBe('3 minutes ago');
});

test('the pieces of a line keep their own direction, and the order of the app’s language', () => {
  const date = writeDate('2027-01-02T12:00:00Z', 'ar');
  expect(dotted(date, '@ava')).toBe(`\u200E\u2068${date}\u2069 · \u2068@ava\u2069`);
  jest.replaceProperty(I18nManager, 'isRTL', true);
  expect(dotted('Florence', 'من 35 EUR')).toBe('\u200F\u2068Florence\u2069 · \u2068من 35 EUR\u2069');
  expect(dotted('Milan', null, 'Design')).toBe('Milan · Design');
  jest.restoreAllMocks();
});
