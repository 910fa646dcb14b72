/*
 * Checks that hooks which depend on the time change their answer when nothing but time passes.
 * Three hooks are rendered under fake timers and read together, before and after one hour.
 */
import { act, renderHook } from '@testing-library/react-native';

import { readGroupPermissions } from '@/chat/core/GroupPermissions';
import { useIsOnline } from '@/chat/core/useIsOnline';
import type { Room } from '@/chat/room/createRoom';
import { createStore } from '@/lib/createStore';
import { DAY_MS, HOUR_MS } from '@/lib/durations';
import { useToday } from '@/lib/useToday';

import { useRefusals } from './useRefusals';

it('knows in an open chat that a mute has run out, the other has left and a day has begun', async () => {
  // Starting at 23:30 lets a single hour cross midnight. It also lands exactly on the end of the
  // mute, which no longer counts, as `refusalsOf` asks for an end later than now.
  jest.useFakeTimers({ now: new Date(2026, 2, 1, 23, 30) });
  const onlineAt = new Date().toISOString();
  const mutedUntil = new Date(Date.now() + HOUR_MS).toISOString();
  const permissions = readGroupPermissions({ me: { mutedUntil } });
  // Holds just the fields that `useRefusals` reads for a group, hence the cast.
  const group = {
    isGroup: true,
    history: { state: createStore({}) },
    extras: { state: createStore({ permissions }) },
  } as unknown as Room;

  const online = await renderHook(() => useIsOnline(onlineAt));
  const refusals = await renderHook(() => useRefusals(group).write);
  const day = await renderHook(useToday);
  const read = () => [online, refusals, day].map(({ result }) => result.current);
  const today = day.result.current;
  expect(read()).toEqual([true, 'CHAT_MUTED', today]);
  await act(async () => jest.advanceTimersByTime(HOUR_MS));
  expect(read()).toEqual([false, undefined, today + DAY_MS]);
});
