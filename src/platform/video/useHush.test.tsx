/*
 * Checks when films give way and when they go on, by rendering several at once and comparing which
 * of the fake players play. The order in each expected list is the order in which the films are
 * rendered. The tests cover guards that overlap, a screen that covers the film, and films with
 * controls that take over from one another.
 */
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
  // Mixing with other sound does not spare a film. The muted one plays on, and the paused one had
  // nothing to give way with.
  expect(playing()).toEqual([false, false, true, false]);
  await act(async () => audioSessionGuard.set(false));
  expect(playing()).toEqual([true, true, true, false]);

  const recording = await act(() => startRecording());
  expect(playing()).toEqual([false, false, true, false]);
  // A call ends the recording.
  await act(async () => audioSessionGuard.set(true));
  await act(() => recording.stop());
  // Two reasons overlapped. The end of the recording takes one away, but a film resumes only once
  // its last reason is gone, here with the call.
  expect(playing()).toEqual([false, false, true, false]);
  await act(async () => audioSessionGuard.set(false));
  expect(playing()).toEqual([true, true, true, false]);
});

it('silences a film beneath another screen, and goes on with what the member had started', async () => {
  const { cover, uncover } = await renderCoverable(() => (
    <>
      <VideoPlayer uri="heard.mp4" />
      <VideoPlayer uri="slow.mp4" controls paused />
      <VideoPlayer uri="untouched.mp4" controls paused />
    </>
  ));
  const [, slow] = device.players.video;
  await cover();
  // It starts while its screen is covered, as on a slow line. `noteBegun` then pauses it and notes
  // the cover as its reason, so uncovering resumes it. The untouched film has no reason and stays
  // paused.
  await act(async () => slow?.play());
  expect(playing()).toEqual([false, false, false]);
  await uncover();
  expect(playing()).toEqual([true, true, false]);
});

it('plays one film of an article at a time, and none that was left in favour of another', async () => {
  const films = (isPaged: boolean) => (
    <>
      <VideoPlayer uri="first.mp4" controls paused />
      <VideoPlayer uri="second.mp4" controls paused />
      <VideoPlayer uri="page.mp4" controls paused={isPaged} />
      <VideoPlayer uri="feed.mp4" />
    </>
  );
  const { rerender } = await render(films(true));
  const [first, second] = device.players.video;
  await act(async () => first?.play());
  await act(async () => second?.play());
  expect(playing()).toEqual([false, true, false, true]);
  await act(async () => audioSessionGuard.set(true));
  // The second film waits for the call to end. Choosing the first clears its reasons, so the end
  // of the call does not bring it back.
  await act(async () => first?.play());
  await act(async () => audioSessionGuard.set(false));
  // The feed film has no controls, so it neither yields to a chosen film nor makes one yield. It
  // gave way to the call alone.
  expect(playing()).toEqual([true, false, false, true]);

  await rerender(films(false));
  expect(playing()).toEqual([false, false, true, true]);
  await act(async () => audioSessionGuard.set(true));
  // Pausing by the owner clears what the film waited for, so it stays silent after the call.
  await rerender(films(true));
  await act(async () => audioSessionGuard.set(false));
  expect(playing()).toEqual([false, false, false, true]);
});
