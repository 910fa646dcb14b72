/*
 * Checks that blocking a member ends the live location shared with them, whichever phone began it
 * and even if the service fails for a while. The first three tests block through `blockUser` and
 * let the watcher react, while the last calls `endSharesWithBlocked` itself under fake timers.
 */
import { waitFor } from '@testing-library/react-native';

import { mainApi } from '@/core/http/apiClient';
import { SocketUtil } from '@/core/socket/SocketUtil';
import { myLiveShares } from '@/maps/liveLocation/liveApi';
import { liveState } from '@/maps/liveLocation/liveShares';
import { startSharing } from '@/maps/liveLocation/liveSharing';
import { blockUser } from '@/social/safety/safetyApi';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { endSharesWithBlocked, watchBlockedMembers } from './watchBlockedMembers';

const sandbox = setUpSandbox();

it('ends the live location that a blocked member sees, and leaves that of a group', async () => {
  const stop = watchBlockedMembers();
  await signInAs(sandbox, 'ava');
  await startSharing('503', 900);
  await startSharing('515', 900);
  await blockUser('3');
  await waitFor(() => expect([...liveState.get().mine.values()]).toMatchObject([{ conversationId: '515' }]));
  // Exactly one stop, so the group's share was not ended and begun again.
  expect(await sandbox.requests('POST live-location/stop')).toHaveLength(1);
  stop();
});

it('ends one that another phone began, too, also when the answer says nothing at first', async () => {
  const stop = watchBlockedMembers();
  await signInAs(sandbox, 'ava');
  const share = { conversationId: 503, durationSec: 900, lat: 45.5, lng: 9.2 };
  // Sent straight to the server, as another phone would, so the look has to find the share through
  // the server's list.
  await sandbox.actAs('ava', 'POST', '/api/live-location/start', share);
  await sandbox.shorten('GET conversation/:id');
  await blockUser('3');
  await waitFor(async () => expect(await myLiveShares()).toEqual([]), { timeout: 10_000 });
  stop();
});

it('waits ever longer for a service that is down, but not once the line is back', async () => {
  const stop = watchBlockedMembers();
  await signInAs(sandbox, 'ava');
  await SocketUtil.connect();
  await waitFor(async () => expect(await sandbox.isConnected()).toBe(true));
  await startSharing('503', 900);
  await sandbox.fail('GET live-location/mine', { status: 503 });
  await blockUser('3');
  await waitFor(async () => expect(await sandbox.requests('GET live-location/mine')).toHaveLength(2));

  await sandbox.dropSocket();
  // Three seconds is shorter than even the first pause of 5000 ms, so the share can end in time
  // only because the reconnect starts a new look.
  await waitFor(() => expect(liveState.get().mine.size).toBe(0), { timeout: 3000 });
  stop();
  SocketUtil.disconnect();
});

it('finds out within a minute that a service is back, however long it was down', async () => {
  jest.useFakeTimers();
  const ask = jest.spyOn(mainApi, 'get').mockRejectedValue({ response: { status: 503 } });
  void endSharesWithBlocked();
  // The pauses run 5, 10, 20 and 40 seconds and then stay at 60, so each minute of the hour must
  // see a request.
  for (let minute = 0; minute < 60; minute++) {
    ask.mockClear();
    await jest.advanceTimersByTimeAsync(60_000);
    expect(ask).toHaveBeenCalled();
  }
  // An empty list lets the next look succeed, which ends the retries before the real timers
  // return.
  ask.mockResolvedValue({ data: { list: [] } });
  await jest.advanceTimersByTimeAsync(60_000);
  jest.restoreAllMocks();
  jest.useRealTimers();
});
