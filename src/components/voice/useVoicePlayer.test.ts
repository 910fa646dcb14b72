/*
 * Runs the voice player hook on the simulated device, to check what pauses a clip and how it
 * shares the sound with others. Both tests drive the hook through toggle, then compare the
 * device's latest player with the hook's own isPlaying, since the button has to agree with what is
 * heard.
 */
import { act, renderHook } from '@testing-library/react-native';

import { audioPlayback } from '@/platform/audio/audioPlayback';
import { startRecording } from '@/platform/audio/startRecording';
import { audioSessionGuard, filmChosen } from '@/platform/video/audioSessionGuard';
import { device } from '@/testing/device';

import { useVoicePlayer } from './useVoicePlayer';

it('stops a voice message when a call opens over it, when the answer is recorded, and for a film', async () => {
  const { result } = await renderHook(() => useVoicePlayer('1', 'note.m4a', 5000));
  await act(async () => result.current.toggle());
  expect(device.players.audio.at(-1)?.playing).toBe(true);
  await act(async () => audioSessionGuard.set(true));
  expect(device.players.audio.at(-1)?.playing).toBe(false);
  expect(result.current.isPlaying).toBe(false);
  // Lowered again, so that the next part does not begin during a call.
  audioSessionGuard.set(false);

  // A paused clip still owns the sound, so this resumes the same player instead of creating
  // another.
  await act(async () => result.current.toggle());
  expect(result.current.isPlaying).toBe(true);
  const recording = await act(() => startRecording());
  expect(result.current.isPlaying).toBe(false);
  await recording.stop();

  await act(async () => result.current.toggle());
  await act(async () => filmChosen.emit({}));
  expect(result.current.isPlaying).toBe(false);
});

it('stops the music of other apps for as long as it plays, at the ear too, and shows that it has stopped', async () => {
  const { result } = await renderHook(() => useVoicePlayer('1', 'note.m4a', 5000));
  expect(device.players.hasSoundAlone()).toBe(false);
  await act(async () => result.current.toggle());
  // Goes to the earpiece and back, as each change of route could cost the clip its hold on the
  // sound.
  await act(async () => device.players.holdToEar(true));
  await act(async () => device.players.holdToEar(false));
  expect(device.players.hasSoundAlone()).toBe(true);
  expect(device.room.awake).toHaveLength(1);
  // The hook takes silence for a stop only after a status that said "playing", so this one has to
  // come before the earphones are pulled out.
  await act(async () =>
    device.players.audio.at(-1)?.emit('playbackStatusUpdate', { playing: true, currentTime: 1, duration: 5 }),
  );
  await act(async () => device.players.pullOutEarphones());
  expect(result.current.isPlaying).toBe(false);
  expect(device.room.awake).toEqual([]);
  await act(async () => result.current.toggle());
  expect(device.players.audio.at(-1)?.playing).toBe(true);
  // Whatever else sounds mixes with it.
  await act(async () => result.current.toggle());
  audioPlayback.createPlayer('typing.wav').play();
  expect(device.players.hasSoundAlone()).toBe(false);
});
