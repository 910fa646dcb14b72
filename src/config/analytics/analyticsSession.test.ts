/*
 * Drives the analytics modules against the sandbox server and checks which events arrive, under
 * which session and with which token. The queue, the choice and the current session are module
 * state shared by all tests, so each test starts by resetting them. Retries and rests are reached
 * by moving the clock instead of waiting.
 */
import { waitFor } from '@testing-library/react-native';

import { httpClient } from '@/core/http/httpClient';
import { setAuthToken } from '@/core/session/authToken';
import { endSession } from '@/core/session/endSession';
import { device } from '@/testing/device';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import type { AnalyticsEvent } from './AnalyticsEvent';
import { flush, renewSession } from './analyticsSession';
import { loadAnalyticsChoice, setAnalyticsEnabled } from './analyticsSwitch';
import { analyticsChoice, clearQueue, hasQueuedEvents } from './eventQueue';
import { __stopAnalytics, startAnalytics } from './startAnalytics';
import { track, trackScreen } from './track';

const sandbox = setUpSandbox();

async function received() {
  const batches = await sandbox.read<{ sessionId: string; events: AnalyticsEvent[] }[]>('analytics');
  return batches.map(({ sessionId, events }) => `${sessionId}: ${events.map(({ name }) => name).join()}`);
}

/**
 * Counts failed attempts too, whereas `received` lists only the batches that the server took.
 */
const attempts = async () => (await sandbox.requests('analytics/events')).length;

/** Flushes an event whose first attempt fails. The returned function runs the clock until that flush ends. */
async function failOnce() {
  await sandbox.fail('analytics/events');
  // Holds back the 3 second retry delay, while the callbacks left real let promises and requests
  // go on.
  jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate', 'queueMicrotask'] });
  const refused = Promise.withResolvers<void>();
  // Signals that the first attempt has been refused. The error is thrown on, because `sendBatch`
  // must still see it to start its retry.
  const watcher = httpClient.interceptors.response.use(undefined, (error: unknown) => {
    refused.resolve();
    throw error;
  });
  track('like');
  const flushed = flush();
  await refused.promise;
  httpClient.interceptors.response.eject(watcher);
  // Matches RETRY_AFTER_MS: a shorter advance would leave the flush waiting for its retry.
  return () => jest.advanceTimersByTimeAsync(3000).then(() => flushed);
}

beforeEach(async () => {
  // The order matters: `renewSession` does nothing more unless the choice is 'on', and it sends
  // whatever is still queued once a session is open.
  clearQueue();
  analyticsChoice.set('on');
  await renewSession();
});
afterEach(() => jest.useRealTimers());

test('a screen is recorded once, and a store page also as a store visit', async () => {
  // The second 'Home' equals the current screen and adds nothing, while 'StoreDetails' adds two
  // events, which makes three in one batch.
  ['Home', 'Home', 'StoreDetails'].forEach(trackScreen);
  await flush();

  expect(await received()).toEqual(['session-1: screen_view,screen_view,store_open']);
});

test('nothing recorded before a stored refusal is read is sent or kept', async () => {
  device.storage.values.set('analytics:enabled', '0');
  // A session is already open from the setup, so only the unread choice holds the flush back.
  analyticsChoice.set('unread');
  track('early');
  await flush();
  await loadAnalyticsChoice();

  expect(await attempts()).toBe(0);
  expect(hasQueuedEvents()).toBe(false);
});

test('a failed batch is sent again under the session that it was taken with', async () => {
  const finishFlush = await failOnce();
  // The retry keeps the session id it was called with, so a new current session does not change
  // where 'like' ends up.
  await renewSession();
  await finishFlush();

  expect(await received()).toEqual(['session-1: like']);
});

test('switching analytics off drops the retry', async () => {
  const finishFlush = await failOnce();
  setAnalyticsEnabled(false);
  await finishFlush();

  expect(await attempts()).toBe(1);
});

test('a service that opens no session is left alone for a while', async () => {
  await sandbox.fail('analytics/session');
  await renewSession();
  track('like');
  await flush();
  // The setup made the first request and the refused renewal the second. The flush adds none, as
  // the rest of 30 seconds has begun.
  expect(await sandbox.requests('analytics/session')).toHaveLength(2);

  // 60 seconds lie beyond that first rest, so the next flush may open a session again.
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 60_000);
  await flush();
  jest.restoreAllMocks();
  expect(await received()).toEqual(['session-2: like']);
});

test('a lost session takes its events with it, even behind a request that never ends', async () => {
  await startAnalytics();
  // The listeners stay, but the periodic flush must not send events at a moment the test did not
  // choose.
  __stopAnalytics();
  const release = await sandbox.hold('analytics/events');
  track('stuck');
  const stuck = flush();
  await waitFor(async () => expect(await attempts()).toBe(1));

  track('old');
  await endSession('USER_DISABLED');
  track('new');

  // The two batches travel independently of each other, so they are sorted before they are
  // compared.
  await waitFor(async () => expect((await received()).sort()).toEqual(['session-1: old', 'session-2: new']));
  await release();
  await stuck;
});

test('after a switch, the last events of the member who left go out with the token of that member', async () => {
  await startAnalytics();
  const { accessToken } = await signInAs(sandbox, 'ava');
  await renewSession();
  track('old');
  const next = await sandbox.signIn('liam');
  // The queue has to leave during this change, with the previous token. The flush after it finds
  // nothing of Ava's left, hence the single request expected below.
  await setAuthToken(next.accessToken);
  await flush();

  await waitFor(async () =>
    expect(await sandbox.requests('analytics/events')).toMatchObject([
      { headers: { authorization: `Bearer ${accessToken}` } },
    ]),
  );
});
