/*
 * Moves fake time around a keeper's hour, with forms opened and closed in between, and reads what
 * text a fresh form finds.
 */
import { act, renderHook } from '@testing-library/react-native';

import { HOUR_MS, MINUTE_MS } from './durations';
import { useKeepTyped, useTyped } from './useTyped';

const WHAT = ['group texts'];
const openForm = () => renderHook(() => useTyped(WHAT, ''));
const pass = (minutes: number) => act(async () => jest.advanceTimersByTime(minutes * MINUTE_MS));

it('keeps a text for an hour after it was last in view, also in a form that does not keep it itself', async () => {
  jest.useFakeTimers();
  const keeper = await renderHook(() => useKeepTyped(WHAT, HOUR_MS));
  await keeper.unmount();
  await pass(50);

  const form = await openForm();
  await act(async () => form.result.current[1]('Half-written'));
  // That makes 70 minutes since the keeper went, but the open form brings the visit's count to 2,
  // and the hour ends only at 1.
  await pass(20);
  await form.unmount();
  // Closing a form starts the hour anew, so 50 and 50 minutes keep the text, while 62 unbroken
  // ones lose it.
  for (const [minutes, text] of [
    [50, 'Half-written'],
    [50, 'Half-written'],
    [62, ''],
  ] as const) {
    await pass(minutes);
    const { result, unmount } = await openForm();
    expect(result.current[0]).toBe(text);
    await unmount();
  }
});
