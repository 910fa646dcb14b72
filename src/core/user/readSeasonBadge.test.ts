/*
 * Checks that an end given as a number or a date becomes milliseconds, and that an unreadable or
 * zero end gives no badge.
 */
import { readSeasonBadge } from './readSeasonBadge';

// `toEqual` passes over the undefined `theme` of the second case.
test.each([
  [
    { theme: 'christmas', until: 1_798_000_000_000 },
    { theme: 'christmas', until: 1_798_000_000_000 },
  ],
  [{ until: '2026-12-24T00:00:00.000Z' }, { until: Date.UTC(2026, 11, 24) }],
  [{ until: 'soon' }, undefined],
  [{ until: 0 }, undefined],
  [null, undefined],
])('%j is the badge %j', (sent, badge) => expect(readSeasonBadge(sent)).toEqual(badge));
