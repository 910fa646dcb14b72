/*
 * Plays taps against a sender whose calls are settled by hand under fake timers, and counts the
 * calls that result.
 */
import { notifyAccountChange } from '@/lib/accountChange';
import { deferredCalls } from '@/testing/deferred';

import { createToggleSender, TOGGLE_DELAY_MS } from './createToggleSender';

beforeEach(() => void jest.useFakeTimers());
afterEach(() => void jest.useRealTimers());

const pause = () => jest.advanceTimersByTimeAsync(TOGGLE_DELAY_MS);

function setUp() {
  const { fn, calls } = deferredCalls<void, [string]>();
  const sender = createToggleSender(fn);
  let shown = false;
  const tap = () => {
    void sender.flip('7', shown);
    shown = !shown;
  };
  return { sender, calls, tap };
}

// From off, two taps end where the server already is, so nothing is sent; one or three end at on
// and need one call.
test.each([
  [1, 1],
  [2, 0],
  [3, 1],
])('%i quick taps send %i toggles', async (taps, sent) => {
  const { calls, tap } = setUp();
  for (let count = 0; count < taps; count++) tap();
  await pause();
  expect(calls).toHaveLength(sent);
});

test('an unlike during a slow like is sent once that has ended', async () => {
  const { calls, tap } = setUp();
  tap();
  await pause();
  tap();
  await pause();
  expect(calls).toHaveLength(1);

  // The second tap's timer has run out during the first call, so it is the end of that call that
  // sends the unlike.
  calls[0]?.resolve();
  await pause();
  expect(calls).toHaveLength(2);
});

test('a failed like is not repeated, and taking it back sends nothing', async () => {
  const { calls, tap } = setUp();
  tap();
  await pause();
  calls[0]?.reject(new Error('Offline'));
  await pause();
  // After the failure the server still counts as off, so taking the like back leaves nothing to
  // send.
  tap();
  await pause();
  expect(calls).toHaveLength(1);
});

test('an unlike after a like made on another screen is sent', async () => {
  const { sender, calls, tap } = setUp();
  tap();
  tap();
  await pause();

  // The two taps cancelled out and the toggle rests at off, so a shown value of true is taken as
  // the server's, and the flip to off needs a call.
  void sender.flip('7', true);
  await pause();
  expect(calls).toHaveLength(1);
});

test('a waiting toggle is not sent for the next account', async () => {
  const { calls, tap } = setUp();
  tap();
  notifyAccountChange();
  await pause();
  expect(calls).toHaveLength(0);
});
