import { waitFor } from '@testing-library/react-native';

import { handleForegroundPush } from '@/app/push/handleForegroundPush';
import { callState } from '@/calls/call/callState';
import { openWaitingCalls } from '@/calls/call/incomingCalls';
import { appLock, whileUnlocked } from '@/navigation/appLock';
import { localNotifications } from '@/platform/localNotifications';
import { device } from '@/testing/device';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import {
  displayIncomingCallNotification,
  handleCallNotificationEvent,
  silenceOnceOver,
} from './callNotifications';

const sandbox = setUpSandbox();
const PUSH = { type: 'CALL', callId: '1', video: '1', callerName: 'Liam' };

const statusOf = async (member: string) =>
  (await sandbox.actAs<{ data: { status: string } }>(member, 'GET', '/api/call/1')).data.status;

const settled = () => new Promise((resolve) => setTimeout(resolve, 100));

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
  expect(device.notifications.shown).toMatchObject([
    {
      id: 'call-1',
      title: 'Liam',
      body: 'Videochiamata in arrivo',
      android: { ongoing: true, loopSound: true, timeoutAfter: 30_000, actions: [{ title: 'Rispondi' }, {}] },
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
  callState.set({ inCallScreen: false, currentCallId: null });
  await sandbox.actAs('liam', 'POST', '/api/call/1/end');
  await sandbox.actAs('liam', 'POST', '/api/call/start', { conversationId: 501, video: true });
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

it('opens a call of which only the push came through, and does not ring for a second one', async () => {
  await localNotifications.cancelAll();
  appLock.send({ type: 'unlocked' });
  await handleForegroundPush({ data: PUSH });
  await waitFor(() => expect(callState.get().currentCallId).toBe('1'));

  callState.set({ inCallScreen: true, currentCallId: '1' });
  await displayIncomingCallNotification({ ...PUSH, callId: '2' });
  expect(device.notifications.shown).toEqual([]);
});

it('stops ringing in the background as soon as the caller gives up', async () => {
  const isOver = silenceOnceOver(PUSH);
  expect(device.notifications.shown).toHaveLength(1);
  await sandbox.actAs('liam', 'POST', '/api/call/1/end');
  await isOver;
  expect(device.notifications.shown).toEqual([]);
});
