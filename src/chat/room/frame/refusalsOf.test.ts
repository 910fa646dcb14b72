/*
 * Checks that a mute is measured by the server's clock. With the server 5 hours ahead, a mute that
 * ends 4 hours from the device's time is over, while one of 6 hours still holds.
 */
import { readGroupPermissions } from '@/chat/core/GroupPermissions';
import { noteServerTime } from '@/core/http/serverClock';
import { HOUR_MS } from '@/lib/durations';

import { refusalsOf } from './refusalsOf';

it('lets a member write whose mute is over, also by a clock that is hours behind', () => {
  const now = Date.now();
  noteServerTime(now + 5 * HOUR_MS, now, now);
  const mutedFor = (hours: number) =>
    refusalsOf(readGroupPermissions({ me: { mutedUntil: new Date(now + hours * HOUR_MS).toISOString() } }));
  expect([mutedFor(4).write, mutedFor(6).write]).toEqual([undefined, 'CHAT_MUTED']);
});
