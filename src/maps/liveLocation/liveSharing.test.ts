/*
 * Runs live sharing from start to stop against a sandbox server and a simulated device, and
 * compares what the server received, what the device does and what liveState holds. Module-level
 * handlers serve all tests, while an account change before each one parts their state. Several
 * tests raise that change again midway and then call resumeLiveLocation, which plays a restart
 * while the server keeps its shares. Failures come in kinds that must not be mixed up: a lost
 * answer leaves the request carried out, a dropped request never arrives, and a failed one is
 * answered with an error.
 */
import { waitFor } from '@testing-library/react-native';

import { mainApi } from '@/core/http/apiClient';
import { clearSessionToken, setSessionToken } from '@/core/session/sessionTokens';
import { SocketUtil } from '@/core/socket/SocketUtil';
import { LANGUAGE_STORAGE_KEY } from '@/i18n/languages';
import { notifyAccountChange } from '@/lib/accountChange';
import { HOUR_MS } from '@/lib/durations';
import { readRecord, unwrapData } from '@/lib/read';
import { localNotifications } from '@/platform/localNotifications';
import { deviceLocation } from '@/platform/location';
import { storage } from '@/platform/storage';
import type { Position } from '@/platform/toPosition';
import { device } from '@/testing/device';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { confirmStop } from './confirmStop';
import { myLiveShares } from './liveApi';
import { remainingLabel, updatedLabel } from './liveLabels';
import { defineLiveReports, handleLiveNotificationEvent } from './liveService';
import { applyShare, liveState } from './liveShares';
import {
  followSessionLive,
  loadConversationLive,
  resumeLiveLocation,
  startSharing,
  stopSharing,
} from './liveSharing';
import { liveStrings } from './liveStrings';

const sandbox = setUpSandbox();
// Registered once for all tests, since another call would add a second session listener and a
// sign-out would then be handled twice.
followSessionLive();
defineLiveReports();
localNotifications.setBackgroundHandler(async (event) => {
  await handleLiveNotificationEvent(event);
});

const ROOM = '503';
const reports = () => sandbox.requests('POST live-location/position');
/**
 * A Map keeps the order of insertion, so the first id is the share that began first and `at(-1)`
 * gives the newest.
 */
const mine = () => [...liveState.get().mine.keys()];

beforeEach(notifyAccountChange);

it('reports in the background, with the new token after a renewal, until the notification stops it', async () => {
  await signInAs(sandbox, 'ava');
  expect(await startSharing(ROOM, 900)).toMatchObject({ mode: 'always' });
  device.app.setState('background');
  await device.location.report({ latitude: 45.5, longitude: 9.2 });
  expect(await reports()).toHaveLength(1);

  const { accessToken } = await sandbox.signIn('ava');
  // Both tokens name the same member, so the session listener hands the new one to the running
  // service instead of treating the change as a sign-out.
  await setSessionToken(accessToken);
  await device.location.report();
  expect(await reports()).toHaveLength(2);

  // Nothing else renews one that runs out while the phone is put away.
  await sandbox.expireTokens('ava');
  await device.location.report();
  // The report above meets the expired token, and the renewal takes its time. So reports are
  // repeated until the latest one is accepted.
  await waitFor(async () => {
    await device.location.report();
    expect((await reports()).at(-1)?.status).toBe(200);
  });

  // It is the only way to stop from outside, so it comes back when it is swiped away, in the member's language.
  await storage.setItem(LANGUAGE_STORAGE_KEY, 'it');
  await device.notifications.dismiss();
  expect(device.notifications.shown).toMatchObject([{ title: liveStrings.in('it').llvNotifTitle }]);
  await device.notifications.pressInBackground('stop-live-location');
  expect(device.location.isReporting()).toBe(false);
  expect(device.notifications.shown).toEqual([]);
  // The server no longer lists the share, so replaceConversation counts the known id as gone and
  // forgets it. This spares the test the second that passes before forgetStopped runs.
  await loadConversationLive(ROOM);
  expect(liveState.get().shares.size).toBe(0);
});

it('reports by a clock that is an hour ahead, too', async () => {
  const { now } = Date;
  // `now` is taken out before the spy is set, or the mock would call itself without end. Measured
  // by this clock, a share of 900 s would have run out 2,700 s ago. latestExpiry therefore takes
  // the time left from serverNow and only then adds it to the phone's clock.
  const clock = jest.spyOn(Date, 'now').mockImplementation(() => now() + HOUR_MS);
  await signInAs(sandbox, 'ava');
  expect(await startSharing(ROOM, 900)).toMatchObject({ mode: 'always' });
  await device.location.report();
  expect(await reports()).toHaveLength(1);
  await stopSharing();
  clock.mockRestore();
});

it('says that reports pause in the background when the service did not start', async () => {
  await signInAs(sandbox, 'ava');
  // startTracking turns the service's rejection into false and starts reportLoop instead, which
  // gives the mode 'foreground'.
  device.location.refuseBackground();
  expect(await startSharing(ROOM, 900)).toMatchObject({ mode: 'foreground' });
  await stopSharing();
});

it('keeps a share that the server refused to stop, and resumes it after a restart', async () => {
  await signInAs(sandbox, 'ava');
  await startSharing(ROOM, 900);
  await sandbox.fail('POST live-location/stop');
  await expect(stopSharing(mine()[0])).rejects.toThrow();
  // stopSharing reaches forgetShares only after the stop has succeeded, so a rejection leaves the
  // entry in place and the member can try again.
  expect(mine()).toHaveLength(1);

  notifyAccountChange();
  device.notifications.shown = [];
  await resumeLiveLocation();
  expect(mine()).toHaveLength(1);
  expect(device.location.isReporting()).toBe(true);
  expect(device.notifications.shown).toHaveLength(1);

  await stopSharing();
  expect(device.location.isReporting()).toBe(false);
});

it('leaves the reports of a share that runs on another phone to that one', async () => {
  await signInAs(sandbox, 'ava');
  const start = { conversationId: ROOM, durationSec: 900, lat: 45.46, lng: 9.19 };
  await sandbox.actAs('ava', 'POST', '/api/live-location/start', start);
  await resumeLiveLocation();
  expect(mine()).toHaveLength(1);
  // The share is taken into `mine`, but resumeLiveLocation returns before any tracking because
  // hasBegun finds nothing begun on this phone.
  expect(device.location.isReporting()).toBe(false);
});

it('leaves nothing of a member who signs out or gives way to another', async () => {
  await signInAs(sandbox, 'ava');
  await startSharing(ROOM, 900);
  await signInAs(sandbox, 'liam');
  // The sign-out handler does not await the service's stop, so it gets a moment to finish.
  await new Promise((resolve) => setTimeout(resolve, 100));
  expect(device.location.isReporting()).toBe(false);
  await clearSessionToken('test');
  await signInAs(sandbox, 'ava');
  notifyAccountChange();
  await resumeLiveLocation();
  // An empty list after resuming shows that the server ended the share too: the stop was sent with
  // the earlier token when the member changed.
  expect(mine()).toEqual([]);
});

it('starts nothing in the name of a member who signed in while the position was looked for', async () => {
  await signInAs(sandbox, 'ava');
  const fix = Promise.withResolvers<Position>();
  jest.spyOn(deviceLocation, 'current').mockReturnValueOnce(fix.promise);
  // Not awaited, because after a change of member startSharing returns a promise that never
  // settles and the test would hang.
  void startSharing(ROOM, 900);
  await waitFor(() => expect(deviceLocation.current).toHaveBeenCalled());
  await signInAs(sandbox, 'sofia');
  fix.resolve({ latitude: 45.5, longitude: 9.2, accuracy: 5, heading: null, speed: null, timestamp: 0 });
  // A check for no request would pass at once, so a wrong start is first given time to show up.
  await new Promise((resolve) => setTimeout(resolve, 100));
  expect(await sandbox.requests('POST live-location/start')).toEqual([]);
});

it('knows of a start and a stop whose answers were lost, and takes an answer without a list for no end', async () => {
  await signInAs(sandbox, 'ava');
  await sandbox.lose('POST live-location/start');
  // The start ran although its answer was lost. beginShare finds it in the member's list as a live
  // share of this room, with a new id and a fitting end.
  expect(await startSharing(ROOM, 900)).toMatchObject({ mode: 'always' });
  await sandbox.answer('GET live-location/conversation/:id', {});
  await loadConversationLive(ROOM);
  expect(mine()).toHaveLength(1);

  await sandbox.lose('POST live-location/stop');
  // With the answer lost, isOver reads the list, finds the share no longer running and lets the
  // stop count as done.
  await stopSharing(mine()[0]);
  expect(mine()).toEqual([]);
});

it('stops what runs although the member was told that it could not start, before the next one', async () => {
  await signInAs(sandbox, 'ava');
  const shares = await mainApi.get('live-location/mine');
  await sandbox.lose('POST live-location/start');
  // The first answer is the list from before the start, the second the failed search after it.
  // beginShare cannot tell whether the share runs, so it notes a lost start and rejects. Later
  // calls reach the sandbox again.
  jest.spyOn(mainApi, 'get').mockResolvedValueOnce(shares).mockRejectedValueOnce(new Error('offline'));
  await expect(startSharing(ROOM, 28_800)).rejects.toThrow();
  expect(mine()).toEqual([]);

  // beginShare first runs stopLostStarts, which now finds the share of 28,800 s and ends it before
  // the new one begins.
  await startSharing(ROOM, 900);
  const running = readRecord(unwrapData(await mainApi.get('live-location/mine'))).list;
  expect(running).toHaveLength(1);
  expect(running).toMatchObject([{ messageId: Number(mine()[0]) }]);
  await stopSharing();
});

/** What another phone of the member shares, begun 10 s after now. */
async function shareElsewhere() {
  const start = { conversationId: ROOM, durationSec: 900, lat: 45.46, lng: 9.19 };
  const { data } = await sandbox.actAs<{ data: { share: { messageId: number } } }>(
    'ava',
    'POST',
    '/api/live-location/start',
    start,
  );
  const { messageId } = data.share;
  // The 10 s matter to cameOf. After a dropped start of 900 s it accepts ends up to about 903 s,
  // so 910 s belongs to another phone. Where the server may still be starting it, the limit grows
  // by 120 s to about 1,023 s, and 910 s counts as the lost start.
  await sandbox.run('live-location/expiry', { messageId, seconds: 910 });
  return String(messageId);
}

const running = async () => (await myLiveShares()).map(({ messageId }) => messageId);

it.each([
  ['leaves what another phone shares since a start that never arrived', undefined, true],
  ['stops what a slow server starts after the phone has given it up', 504, false],
])('%s', async (_, status, stays) => {
  await signInAs(sandbox, 'ava');
  const shares = await mainApi.get('live-location/mine');
  // Without a status the request never arrives. With 504 it may still run on the server, which
  // widens the span of ends that cameOf accepts.
  await (status
    ? sandbox.fail('POST live-location/start', { status })
    : sandbox.drop('POST live-location/start'));
  jest.spyOn(mainApi, 'get').mockResolvedValueOnce(shares).mockRejectedValueOnce(new Error('offline'));
  await expect(startSharing(ROOM, 900)).rejects.toThrow();
  const later = await shareElsewhere();
  await startSharing('501', 900);
  expect(await running()).toEqual([...(stays ? [later] : []), ...mine()]);
  await stopSharing();
});

it('leaves what another phone shares since a stop by the notification that the server did not hear of', async () => {
  await signInAs(sandbox, 'ava');
  await startSharing(ROOM, 900);
  await sandbox.drop('POST live-location/stop');
  await device.notifications.pressInBackground('stop-live-location');
  const elsewhere = await shareElsewhere();
  notifyAccountChange();
  await resumeLiveLocation();
  // The owed stop names the message ids that ran here, so deliverOwedStop passes over the share
  // begun elsewhere.
  expect(await running()).toEqual([elsewhere]);
  expect(device.location.isReporting()).toBe(false);

  // The stop is told once.
  await startSharing('501', 900);
  // Resuming put the other phone's share into `mine` first, so the new one is last. Both run, as
  // the owed stop was forgotten once delivered.
  expect(await running()).toEqual([elsewhere, mine().at(-1)]);
  await stopSharing();
});

it('shows a member who stops to nobody in that chat, also by an earlier share, and leaves other chats alone', async () => {
  await signInAs(sandbox, 'ava');
  for (const room of ['501', ROOM, ROOM]) await startSharing(room, 900);
  // Awaited only after the press, since it settles once the alert is answered.
  const stopped = confirmStop(mine().at(-1)!);
  await waitFor(() => device.alerts.press('Stop'));
  await stopped;
  expect([...liveState.get().mine.values()]).toMatchObject([{ conversationId: '501' }]);
  await stopSharing();
});

it('reports nothing after a stop by the notification that the server did not hear of', async () => {
  await signInAs(sandbox, 'ava');
  await startSharing(ROOM, 900);
  await sandbox.drop('POST live-location/stop');
  await device.notifications.pressInBackground('stop-live-location');

  notifyAccountChange();
  // The owed stop is delivered before the member's shares are read, so the list that follows no
  // longer holds the stopped one.
  await resumeLiveLocation();
  expect(device.location.isReporting()).toBe(false);
  await loadConversationLive(ROOM);
  expect(liveState.get().shares.size).toBe(0);
});

it('stops what the member has stopped without an answer once the line is back', async () => {
  await signInAs(sandbox, 'ava');
  await SocketUtil.connect();
  await waitFor(async () => expect(await sandbox.isConnected()).toBe(true));
  await startSharing(ROOM, 900);
  await sandbox.drop('POST live-location/stop');
  // The request never arrived and isOver still finds the share running, so stopSharing rejects and
  // notes the id among the unanswered stops.
  await expect(stopSharing(mine()[0])).rejects.toThrow();
  expect(device.location.isReporting()).toBe(true);

  await sandbox.dropSocket();
  // The reconnect raises SOCKET_CONNECT, on which repeatStops sends the noted stop again. The
  // longer timeout leaves room for the reconnect.
  await waitFor(() => expect(device.location.isReporting()).toBe(false), { timeout: 10_000 });
  expect(mine()).toEqual([]);
  SocketUtil.disconnect();
});

it('ends with the chat that the member leaves or deletes', async () => {
  await signInAs(sandbox, 'ava');
  await SocketUtil.connect();
  await waitFor(async () => expect(await sandbox.isConnected()).toBe(true));
  await startSharing(ROOM, 900);
  await sandbox.actAs('ava', 'POST', `/api/conversation/${ROOM}/leave`, {});
  // Nothing here calls stopSharing: the socket event about the chat leads to stopSharingIn, which
  // ends the one share in it.
  await waitFor(() => expect(device.location.isReporting()).toBe(false));
  expect(await sandbox.requests('POST live-location/stop')).toHaveLength(1);
  SocketUtil.disconnect();
});

it('keeps to what the member started and stopped while the list of a restart was on its way', async () => {
  await signInAs(sandbox, 'ava');
  await startSharing(ROOM, 900);
  const [stopped] = mine();
  const list = Promise.withResolvers<unknown>();
  const answer = await mainApi.get('live-location/mine');
  jest.spyOn(mainApi, 'get').mockReturnValueOnce(list.promise);
  const resumed = resumeLiveLocation();
  // The resume must have taken the held answer before the next calls, or one of them would take it
  // and wait for a list that comes only later.
  await waitFor(() => expect(mainApi.get).toHaveBeenCalled());
  await stopSharing(stopped);
  await startSharing(ROOM, 900);
  const started = mine();
  // This answer dates from before the stop and still names the stopped share. addMine skips it
  // because its id is in `ended`, and keeps the share started since.
  list.resolve(answer);
  await resumed;
  expect(mine()).toEqual(started);
  expect(device.location.isReporting()).toBe(true);
});

it('ignores a position that is older or comes after the end', () => {
  const share = {
    messageId: '1',
    conversationId: '2',
    userId: '3',
    hasEnded: false,
    expiresAt: Date.now() + 60_000,
  };
  applyShare({ ...share, at: 20, lat: 2 });
  applyShare({ ...share, at: 10, lat: 1 });
  expect(liveState.get().shares.get('1')?.lat).toBe(2);
  applyShare({ ...share, hasEnded: true });
  // Newer than the position at 20, yet refused: the end put the id into `ended`, which outweighs
  // the time of a position.
  applyShare({ ...share, at: 30 });
  expect(liveState.get().shares.size).toBe(0);
});

it('words the time left and the age of a position', () => {
  const strings = liveStrings.in('en');
  // Minutes are rounded up and never fall below 1, so 59 min stays as it is and a single
  // millisecond more makes 60, worded as an hour.
  expect([-5, 30_000, 59 * 60_000, 59 * 60_000 + 1].map((ms) => remainingLabel(ms, strings))).toEqual([
    '1 min',
    '1 min',
    '59 min',
    '1 h 0 min',
  ]);
  // The ages are 59,999 ms and 1,999 ms, both short of a full minute; a missing time means that no
  // position has come yet.
  expect([undefined, 1000, 59_000].map((at) => updatedLabel(at, 60_999, strings))).toEqual([
    'Waiting for location…',
    'Updated just now',
    'Updated just now',
  ]);
});
