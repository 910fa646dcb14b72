/*
 * Runs incoming calls against a sandbox service and a simulated device, from push to notification
 * to an opened or declined call. Before each test ava is signed in, liam's call 1 rings at the
 * service and its notification is on show, so tests about a fresh ring cancel that one first.
 * Outcomes are read in three places: the shown notifications, `callState` and the call's status at
 * the service. The app lock and the app's foreground state decide whether a call opens or only
 * rings.
 */
import { waitFor } from '@testing-library/react-native';

import { syncActiveAccount } from '@/accounts/saved/syncActiveAccount';
import { handleForegroundPush } from '@/app/push/handleForegroundPush';
import { callState } from '@/calls/call/callState';
import { hearIncomingCall, openWaitingCalls } from '@/calls/call/incomingCalls';
import { appLock, whileUnlocked } from '@/navigation/appLock';
import { localNotifications } from '@/platform/localNotifications';
import { device } from '@/testing/device';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import {
  displayIncomingCallNotification,
  handleCallNotificationEvent,
  ringForPush,
  silenceOnceOver,
} from './callNotifications';

const sandbox = setUpSandbox();
/**
 * Push values are strings: `video: '1'` picks the video text, and `callId` compares directly with
 * `currentCallId`.
 */
const PUSH = { type: 'CALL', callId: '1', video: '1', callerName: 'Liam' };

const statusOf = async (member: string) =>
  (await sandbox.actAs<{ data: { status: string } }>(member, 'GET', '/api/call/1')).data.status;

/**
 * Real time for work that should lead to nothing. `waitFor` would pass at once on a value that is
 * already null.
 */
const settled = () => new Promise((resolve) => setTimeout(resolve, 100));

/**
 * Hands the handler the first notification on show, with the data it was shown with. It throws
 * when there is none, so that no test goes on without a ring.
 */
async function press(actionId: string) {
  const [notification] = await localNotifications.listShown();
  if (!notification) throw new Error('Nothing rings');
  await handleCallNotificationEvent({ type: 'action', actionId, notification });
}

beforeEach(async () => {
  await signInAs(sandbox, 'ava');
  await sandbox.actAs('liam', 'POST', '/api/call/start', { conversationId: 501, video: true });
  await displayIncomingCallNotification(PUSH);
});

it('rings over the lock screen, and declines without opening the app', async () => {
  // The push has neither title nor body, so the caller's name and the video text stand in. The
  // second action only has to exist.
  expect(device.notifications.shown).toMatchObject([
    {
      id: 'call-1',
      title: 'Liam',
      body: 'Video call',
      android: { ongoing: true, loopSound: true, timeoutAfter: 30_000, actions: [{ title: 'Answer' }, {}] },
    },
  ]);
  await press('decline');
  expect(await statusOf('liam')).toBe('ended');
  expect(device.notifications.shown).toEqual([]);
});

it('opens a call only once the app is unlocked, and only if it still rings by then', async () => {
  const stop = whileUnlocked(openWaitingCalls);
  await press('accept');
  await settled();
  expect(callState.get().currentCallId).toBeNull();

  appLock.send({ type: 'unlocked' });
  await waitFor(() => expect(callState.get().currentCallId).toBe('1'));

  appLock.send({ type: 'sessionEnded' });
  // Call 1 has left `currentCallId` at '1', which would fail the last expectation whatever became
  // of call 2.
  callState.set({ inCallScreen: false, currentCallId: null });
  await sandbox.actAs('liam', 'POST', '/api/call/1/end');
  await sandbox.actAs('liam', 'POST', '/api/call/start', { conversationId: 501, video: true });
  // A plain press has no `actionId` and goes the same way as 'accept', since only 'decline' is
  // branched off there.
  await handleCallNotificationEvent({
    type: 'press',
    notification: { id: 'call-2', data: { ...PUSH, callId: '2' } },
  });
  await sandbox.actAs('liam', 'POST', '/api/call/2/end');
  appLock.send({ type: 'unlocked' });
  await settled();
  expect(callState.get().currentCallId).toBeNull();
  stop();
});

it('rings over the lock while the app is in front, and opens the call behind it', async () => {
  await localNotifications.cancelAll();
  appLock.send({ type: 'sessionEnded' });
  const stop = whileUnlocked(openWaitingCalls);
  await handleForegroundPush({ data: PUSH });
  expect(device.notifications.shown).toMatchObject([{ id: 'call-1' }]);
  appLock.send({ type: 'unlocked' });
  await waitFor(() => expect(callState.get().currentCallId).toBe('1'));
  await waitFor(() => expect(device.notifications.shown).toEqual([]));

  await handleForegroundPush({ data: PUSH });
  expect(device.notifications.shown).toEqual([]);
  stop();
});

it('opens a call of which only the push came through, and rings neither for a second one nor for its other end', async () => {
  await localNotifications.cancelAll();
  appLock.send({ type: 'unlocked' });
  // The line is as bad for the first look as it was for the socket.
  await sandbox.drop('GET call/:id');
  await handleForegroundPush({ data: PUSH });
  await waitFor(() => expect(callState.get().currentCallId).toBe('1'));

  // With call 1 on screen, `isInOtherCall` holds for call 2 because the ids differ, and for call 1
  // because `forUserId` names another account. Both pushes return before anything is shown.
  callState.set({ inCallScreen: true, currentCallId: '1' });
  await displayIncomingCallNotification({ ...PUSH, callId: '2' });
  // Of another account on this phone.
  await displayIncomingCallNotification({ ...PUSH, forUserId: '2' });
  expect(device.notifications.shown).toEqual([]);
});

it('stops ringing in the background as soon as the caller gives up', async () => {
  // Not awaited yet: the first check comes after 3000 ms, so the notification still stands and
  // liam can end the call meanwhile.
  const isOver = silenceOnceOver(PUSH);
  expect(device.notifications.shown).toHaveLength(1);
  await sandbox.actAs('liam', 'POST', '/api/call/1/end');
  await isOver;
  expect(device.notifications.shown).toEqual([]);
});

it('rings on when the service refuses to tell of the call, which says nothing about the caller', async () => {
  // What stays real lets requests and promises finish while the check interval is moved on by
  // hand.
  jest.useFakeTimers({ doNotFake: ['setImmediate', 'nextTick', 'queueMicrotask'] });
  await sandbox.fail('GET call/:id', { status: 401 });
  const isOver = silenceOnceOver(PUSH);
  // Counts requests, not checks: after a 401 and a renewed session the same check asks again.
  // Three stay well below the ten checks (30 000 / 3000) after which the watch ends by itself.
  while ((await sandbox.requests('GET call/:id')).length < 3) await jest.advanceTimersByTimeAsync(3000);
  expect(device.notifications.shown).toHaveLength(1);
  await sandbox.restore();
  await sandbox.actAs('liam', 'POST', '/api/call/1/end');
  await jest.advanceTimersByTimeAsync(3000);
  jest.useRealTimers();
  await isOver;
  expect(device.notifications.shown).toEqual([]);
});

it('opens a call that rang behind other apps as soon as the member comes back, by whatever way', async () => {
  await localNotifications.cancelAll();
  appLock.send({ type: 'unlocked' });
  device.app.setState('background');
  void ringForPush({ data: PUSH });
  hearIncomingCall({ call: { id: 1, status: 'ringing' } });
  await waitFor(() => expect(device.notifications.shown).toMatchObject([{ id: 'call-1' }]));
  expect(callState.get().currentCallId).toBeNull();

  device.app.setState('active');
  const stop = openWaitingCalls();
  await waitFor(() => expect(callState.get().currentCallId).toBe('1'));
  expect(device.notifications.shown).toEqual([]);
  stop();
});

it('rings neither for a call that was answered here before its push came, nor anew unless the member is added again', async () => {
  await localNotifications.cancelAll();
  appLock.send({ type: 'unlocked' });
  const call = { id: 1, status: 'ringing' };
  hearIncomingCall({ call });
  expect(callState.get().currentCallId).toBe('1');
  await sandbox.actAs('ava', 'POST', '/api/call/1/accept');
  device.app.setState('background');
  // The push has no `sentAt`, so it is `hasShown` that has the service asked first. After the
  // accept it no longer answers 'ringing', and nothing is shown.
  await ringForPush({ data: PUSH });
  expect(device.notifications.shown).toEqual([]);

  device.app.setState('active');
  callState.set({ inCallScreen: false, currentCallId: null });
  hearIncomingCall({ call });
  expect(callState.get().currentCallId).toBeNull();
  hearIncomingCall({ call: { ...call, added: true } });
  expect(callState.get().currentCallId).toBe('1');
});

it('does not ring for a call of which a phone without a line hears only when it is over', async () => {
  await localNotifications.cancelAll();
  await sandbox.actAs('liam', 'POST', '/api/call/1/end');
  // Its session has run out by then.
  await sandbox.expireTokens('ava');
  // 60 seconds exceed the 30 of `RING_MS`, so the status is asked before ringing. Were the expired
  // session not renewed, the status would stay unknown, count as 'ringing' and ring.
  await ringForPush({ data: PUSH, sentAt: Date.now() - 60_000 });
  expect(device.notifications.shown).toEqual([]);
});

it('declines a call for a saved account that is not in use, in its name', async () => {
  await syncActiveAccount();
  await signInAs(sandbox, 'maya');
  await syncActiveAccount();
  // The push names an account other than maya's, so the decline goes through `declineCallAs` and
  // not through her session.
  await displayIncomingCallNotification({ ...PUSH, forUserId: '1' });
  await press('decline');
  expect(await statusOf('liam')).toBe('ended');
});

it('declines also when only the push has started the app, and its session has to be renewed', async () => {
  await sandbox.expireTokens('ava');
  await press('decline');
  expect(await statusOf('liam')).toBe('ended');
});
