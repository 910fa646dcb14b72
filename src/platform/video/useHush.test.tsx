import { act, render } from '@testing-library/react-native';

import { startRecording } from '@/platform/audio/startRecording';
import { device } from '@/testing/device';
import { renderCoverable } from '@/testing/renderCoverable';

import { audioSessionGuard } from './audioSessionGuard';
import { VideoPlayer } from './VideoPlayer';

const playing = () => device.players.video.map((player) => player.playing);

it('silences a film while a call is open over it or a voice message is recorded, and leaves alone what nobody hears', async () => {
  await render(
    <>
      <VideoPlayer uri="film.mp4" />
      <VideoPlayer uri="mixing.mp4" mixWithOthers />
      <VideoPlayer uri="muted.mp4" muted />
      <VideoPlayer uri="paused.mp4" paused />
    </>,
  );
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

it('silences a film beneath another screen, and goes on with what the member had started', async () => {
  const { cover, uncover } = await renderCoverable(() => (
    <>
      <VideoPlayer uri="started.mp4" controls paused />
      <VideoPlayer uri="slow.mp4" controls paused />
      <VideoPlayer uri="untouched.mp4" controls paused />
    </>
  ));
  const [started, slow] = device.players.video;
  await act(async () => started?.play());
  await cover();
  await act(async () => slow?.play());
  expect(playing()).toEqual([false, false, false]);
  await uncover();
  expect(playing()).toEqual([true, true, false]);
});
