/*
 * Checks the rules of the season game with tables of inputs and results: Rome's clock and the
 * countdown, titles, prize icons and the rows of spheres. The time tests use fixed moments, so the
 * result does not depend on the day they run.
 */
import { range } from 'es-toolkit';

import { pickTitle } from './pickTitle';
import { isEmptyOutcome, prizeIconFor } from './prizeIcon';
import { formatCountdown, msUntilRomeMidnight, romeOffsetMinutes } from './romeTime';
import { shelfRows } from './shelfRows';

const MINUTE_MS = 60_000;

// One minute on either side of 01:00 UTC, when the clocks change in spring and autumn.
test.each([
  ['2025-03-30T00:59Z', 60],
  ['2025-03-30T01:00Z', 120],
  ['2025-10-26T00:59Z', 120],
  ['2025-10-26T01:00Z', 60],
])('at %s Rome is %d minutes ahead', (at, minutes) =>
  expect(romeOffsetMinutes(Date.parse(at))).toBe(minutes),
);

// On 31 March 2024 the day ends at 22:00 UTC, so 21:30 is left from 00:30. Exactly at midnight a
// whole day is left, not zero.
test.each([
  ['2024-06-15T12:00Z', '10:00:00'],
  ['2024-01-10T23:30Z', '23:30:00'],
  ['2024-12-31T23:00Z', '24:00:00'],
  ['2024-03-31T00:30Z', '21:30:00'],
  ['2024-10-26T23:00Z', '24:00:00'],
])('from %s to midnight in Rome it takes %s', (at, left) =>
  expect(formatCountdown(msUntilRomeMidnight(Date.parse(at)))).toBe(left),
);

// Parts of a second are cut off, and hours go past 99 instead of turning into days.
test.each([
  [MINUTE_MS - 1, '00:00:59'],
  [-5, '00:00:00'],
  [100 * 60 * MINUTE_MS, '100:00:00'],
])('counts down %d ms as %s', (ms, text) => expect(formatCountdown(ms)).toBe(text));

// The language is chosen before blanks are trimmed, so a blank Italian title gives the fallback
// and not the English one.
test.each([
  [{ zh: '冬季' }, 'cn', '冬季'],
  [{ it: ' Inverno ', en: 'Winter' }, 'it', 'Inverno'],
  [{ en: 'Winter' }, 'ru', 'Winter'],
  [{ it: ' ', en: 'Winter' }, 'it', 'Game'],
  ['  ', 'en', 'Game'],
  [null, undefined, 'Game'],
])('the title %j in "%s" is "%s"', (value, language, title) =>
  expect(pickTitle(value, language, 'Game')).toBe(title),
);

test.each([
  ['badge', 'halloween', {}, 'pumpkin'],
  ['badge', 'christmas', {}, 'star'],
  ['meet', '', { icon: 'VAN' }, 'van'],
  ['meet', '', { icon: 'rocket' }, 'camera'],
  ['meet', '', { icon: 'van', piece: true }, 'shard'],
  ['none', '', {}, 'dust'],
] as const)('the icon of "%s" in "%s" with %j is %s', (kind, theme, hint, icon) =>
  expect(prizeIconFor(kind, theme, hint)).toBe(icon),
);

it('takes a piece for something, whatever its kind', () => {
  const outcome = { kind: 'none', params: {} };
  expect([true, false].map((piece) => isEmptyOutcome({ ...outcome, piece }))).toEqual([false, true]);
});

it('spreads up to 15 spheres over three shelves', () => {
  // Ten spheres need three rows of at most ceil(10 / 3) = 4, hence 4,4,2.
  const lengths = range(16).map((spheres) => shelfRows(spheres).map(({ length }) => length));
  expect(lengths.map(String)).toEqual(
    [
      '',
      '1',
      '2',
      '3',
      '4',
      '3,2',
      '3,3',
      '4,3',
      '4,4',
      '3,3,3',
      '4,4,2',
      '4,4,3',
      '4,4,4',
      '5,5,3',
      '5,5,4',
    ].concat('5,5,5'),
  );
});
