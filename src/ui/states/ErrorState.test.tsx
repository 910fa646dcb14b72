/*
 * Mounts two failure notices, one with a 404, and checks on fake timers which of them tries again
 * by itself.
 */
import { act, render } from '@testing-library/react-native';

import { CodedError } from '@/core/http/CodedError';
import { line } from '@/lib/line';

import { ErrorState } from './ErrorState';

test('what a tunnel has kept away is asked for again once the line is back, and what was refused is not', async () => {
  jest.useFakeTimers();
  const [loads, asksForRefused] = [jest.fn(), jest.fn()];
  await render(
    <>
      <ErrorState onRetry={loads} />
      <ErrorState error={new CodedError('GONE', { status: 404 })} onRetry={asksForRefused} />
    </>,
  );
  line.noteLost();
  await act(async () => line.noteHeard());
  // The retry waits 6000 ms after the line's return. A whole minute covers that, and would expose
  // a second call too.
  await act(async () => jest.advanceTimersByTime(60_000));
  expect(loads).toHaveBeenCalledTimes(1);
  expect(asksForRefused).not.toHaveBeenCalled();
  jest.useRealTimers();
});
