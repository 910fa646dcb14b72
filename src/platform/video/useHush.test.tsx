import { act, render } from '@testing-library/react-native';

import { startRecording } from '@/platform/audio/startRecording';
import { device } from '@/testing/device';

import { audioSessionGuard } from './audioSessionGuard';
import { VideoPlayer } from './VideoPlayer';

it('silences a film while a call is open over it or a voice message is recorded, and leaves alone what nobody hears', async () => {
  await render(
    <>
      <VideoPlayer uri="film.mp4" />
      <VideoPlayer uri="mixing.mp4" mixWithOthers />
      <VideoPlayer uri="muted.mp4" muted />
      <VideoPlayer uri="paused.mp4" paused />
    </>,
  );
  const playing = () => device.players.video.map((player) => player.playing);
  await act(async () => audioSessionGuard.set(true));
  expect(playing()).toEqual([false, false, true, false]);
  await act(async () => audioSessionGuard.set(false));
  expect(playing()).toEqual([true, true, true, false]);

  const recording = await act(() => startRecording());
  expect(playing()).toEqual([false, false, true, false]);
  // A call ends the recording.
  await act(async () => audioSessionGuard.set(true));
  await act(() => recording.stop());
  expect(playing()).toEqual([false, false, true, false]);
  await act(async () => audioSessionGuard.set(false));
  expect(playing()).toEqual([true, true, true, false]);
});
