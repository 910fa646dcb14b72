/*
 * Checks both ways in which Ringtone makes itself heard: by a notification, or by an audio player
 * where no notification can ring. The second test follows the sound mode through its handover to
 * an answered call, and then rings during a meeting, where the mode has to stay untouched.
 */
import { act, render, waitFor } from '@testing-library/react-native';

import { giveWay } from '@/calls/room/giveWay';
import { useCallAudio } from '@/calls/room/useRtcAudioSession';
import { audioPlayback } from '@/platform/audio/audioPlayback';
import { callAudio } from '@/platform/callAudio';
import { openRoom } from '@/platform/mediaRoom';
import { device } from '@/testing/device';
import { setUpSandbox } from '@/testing/sandbox';

import { Ringtone } from './Ringtone';

const sandbox = setUpSandbox();

function Call({ isAnswered }: { isAnswered: boolean }) {
  // Answering removes the ringtone and turns the call's audio on in the same render, as on the
  // real screen. This is the moment when the two could compete for the sound.
  useCallAudio(isAnswered);
  return !isAnswered && <Ringtone callId="1" title="@liam" />;
}

it('rings at the volume of the phone, which only a notification has', async () => {
  const call = await render(<Call isAnswered={false} />);
  const expected = { id: 'call-1', title: '@liam', android: { loopSound: true, timeoutAfter: 60_000 } };
  await waitFor(() => expect(device.notifications.shown).toMatchObject([expected]));
  expect(device.players.audio).toEqual([]);
  // Over the call's own screen nothing pops up.
  const channelId = device.notifications.shown[0]?.android?.channelId;
  expect(device.notifications.channels.find(({ id }) => id === channelId)?.importance).toBe(3);
  await call.rerender(<Call isAnswered />);
  await waitFor(() => expect(device.notifications.shown).toEqual([]));
});

it('gives the sound back before the answered call takes it, and takes none from a meeting', async () => {
  // Held open by hand, to show that the call's audio waits until the sound mode has been given
  // back.
  const given = Promise.withResolvers<void>();
  const setModest = jest.spyOn(audioPlayback, 'setModest').mockReturnValue(given.promise);
  const start = jest.spyOn(callAudio, 'start').mockResolvedValue();
  // Without this permission the ringtone falls back to its own player, the path that changes the
  // sound mode.
  device.permissions.set('POST_NOTIFICATIONS', 'denied');
  const call = await render(<Call isAnswered={false} />);
  await waitFor(() => expect(setModest).toHaveBeenCalledTimes(1));
  await call.rerender(<Call isAnswered />);
  expect(setModest.mock.calls).toEqual([[true], [false]]);
  expect(start).not.toHaveBeenCalled();
  await act(async () => given.resolve());
  expect(start).toHaveBeenCalledTimes(1);
  await call.unmount();

  const ticket = await sandbox.run<{ url: string; token: string }>('rooms/ticket', {
    room: 'meeting',
    member: 'ava',
  });
  const meeting = openRoom(ticket);
  const stop = giveWay(meeting);
  const second = await render(<Call isAnswered={false} />);
  await waitFor(() => expect(device.players.audio.at(-1)?.playing).toBe(true));
  await second.unmount();
  // Still the two calls from the first half: during a meeting the player rings, but neither its
  // start nor its stop changes the mode.
  expect(setModest).toHaveBeenCalledTimes(2);
  meeting.leave();
  stop();
});
