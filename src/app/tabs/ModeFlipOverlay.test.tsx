/*
 * Checks with fake timers that a flip started during another's fade loses neither action and that
 * the cover goes away.
 */
import { act, render, screen } from '@testing-library/react-native';

import { flipMode } from '@/navigation/flipMode';

import { ModeFlipOverlay } from './ModeFlipOverlay';

test('overlapping flips run each action once, in order, and leave no cover', async () => {
  jest.useFakeTimers();
  const ran: string[] = [];
  await render(<ModeFlipOverlay />);

  await act(async () => flipMode(() => ran.push('first')));
  // 50 ms falls inside the 150 ms fade, so the cover is up but the first action still waits.
  await act(() => jest.advanceTimersByTimeAsync(50));
  expect(ran).toEqual([]);
  expect(screen.getByTestId('mode-flip-cover')).toBeOnTheScreen();

  await act(async () => flipMode(() => ran.push('second')));
  await act(() => jest.advanceTimersByTimeAsync(500));
  expect(ran).toEqual(['first', 'second']);
  expect(screen.queryByTestId('mode-flip-cover')).toBeNull();
  jest.useRealTimers();
});
