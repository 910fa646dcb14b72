/*
 * Checks how values from outside are read: envelopes through `decodeRow`, calendar text, map links
 * and typed dates. The envelopes are really sealed and opened again with one key, so they pass
 * through JSON as a sent message does.
 */
import { eventStart } from '@/news/groups/chat/eventStart';

import { buildIcs, mapLink } from './calendar';
import { decodeRow } from './decodeRow';
import { encryptForGroup, genGroupKey } from './groupCrypto';

const key = genGroupKey();
const decode = (envelope: object) =>
  decodeRow({ id: 'm1', ciphertext: encryptForGroup(key, envelope), keyEpoch: 1 }, key);

it('takes nothing unread from another phone', () => {
  const media = { blob: 'b', key: 'k', size: 'big', w: -1, name: 7, thumb: 'https://spy.example/1.jpg' };
  // `toEqual` ignores undefined properties, so the refused size, width and thumb need no mention.
  expect(decode({ k: 'media', media }).media).toEqual({
    blob: 'b',
    key: 'k',
    kind: 'image',
    mime: '',
    name: '',
  });
  expect(decode({ k: 'media', media: { blob: 'b' } }).media).toBeNull();
  expect(decode({ k: 'event', ev: { title: 'x', start: 'soon' } }).event).toBeNull();
  expect(decode({ k: 'poll', poll: { q: 'x', o: ['a', {}, 'b'] } }).poll).toEqual({ q: 'x', o: ['a', 'b'] });
  // Plain objects inherit `constructor`, so a lookup by property would find it where the list of
  // kinds does not.
  expect(decode({ k: 'constructor', text: {} })).toMatchObject({ kind: 'text', text: '', decrypted: true });
  expect(decodeRow({ id: 'm1', ciphertext: '?', keyEpoch: 1 }, key).decrypted).toBe(false);
});

it('adds no line to a calendar that its sender wrote', () => {
  const event = {
    title: 'Run, walk; rest\rX:1',
    start: '2026-03-05T09:30:00.000Z',
    end: null,
    place: null,
    desc: null,
  };
  // Splits at a lone \r too, so the one in the title would show up as an extra line.
  const lines = buildIcs(event, 'm1').split(/[\r\n]+/);
  expect(lines).toHaveLength(11);
  expect(lines).toContain(String.raw`SUMMARY:Run\, walk\; rest\nX:1`);
  // An event without an end is given two hours: 09:30 to 11:30 UTC.
  expect(lines).toContain('DTEND:20260305T113000Z');
});

it('finds a place whose last emoji was cut in half', () => {
  // `encodeURIComponent` throws on half a surrogate pair, so the half must go before the link is
  // built.
  expect(mapLink('Pier \u{1F6A2}\uD83D')).toMatch(/Pier%20%F0%9F%9A%A2$/);
});

// Days come first and months in `Date` count from 0, so 2 is March. `Date` alone would roll 31
// February over into March.
it.each([
  ['5.3.2025', '9.30', new Date(2025, 2, 5, 9, 30)],
  ['05/03/2025', '', new Date(2025, 2, 5)],
  ['05/03/2025', '9', null],
  ['05/03/2025', '25:00', null],
  ['31/02/2025', '', null],
  ['2025-03-05', '', null],
])('reads the day %s and the time "%s"', (date, time, start) => {
  expect(eventStart(date, time)).toBe(start?.toISOString() ?? null);
});
