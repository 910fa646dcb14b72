/*
 * Drives the hook with fake timers, so that the 500 ms wait passes without real delay.
 */
import { renderHook } from '@testing-library/react-native';

import { useDebounce } from './useDebounce';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('it calls back once after the last change, and neither for the first value nor after unmounting', async () => {
  const seen: string[] = [];
  const { rerender, unmount } = await renderHook(
    (text: string) => useDebounce(() => seen.push(text), 500, [text]),
    { initialProps: '' },
  );
  jest.advanceTimersByTime(1000);

  // Each change comes 200 ms after the last and starts the wait anew. After 'ama' 200 ms have
  // passed, so 300 more complete it.
  for (const text of ['a', 'am', 'ama']) {
    await rerender(text);
    jest.advanceTimersByTime(200);
  }
  expect(seen).toEqual([]);
  jest.advanceTimersByTime(300);

  // This change is still waiting when the unmount drops it.
  await rerender('amara');
  await unmount();
  jest.advanceTimersByTime(1000);
  expect(seen).toEqual(['ama']);
});
