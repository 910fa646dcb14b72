/*
 * Checks call audio against a simulated room, which tells the output, the audio mode and whether
 * another app's music plays. The tests share that room, so the sound is stopped after each.
 */
import { device } from '@/testing/device';

import { audioPlayback } from './audio/audioPlayback';
import { callAudio } from './callAudio';
import { audioSessionGuard } from './video/audioSessionGuard';

afterEach(() => callAudio.stop());

it('is heard in earphones, and by everybody around only without any', async () => {
  await callAudio.start();
  expect(device.room.callOutput).toBe('speaker');
  // Comes after the speaker in the room's list, yet wins: the order of `preferredOutputList`
  // decides.
  device.room.outputs.push('headset');
  await callAudio.start();
  expect(device.room.callOutput).toBe('headset');
});

it('sounds like a call also when one is answered during a live, or a voice message ends', async () => {
  await callAudio.start('listening');
  expect(device.room.audioMode).toBe('normal');
  audioSessionGuard.set(true);
  // No `stop` comes between, so this start must itself end the session that runs as "listening".
  await callAudio.start();
  await audioPlayback.setEarpiece(true);
  await audioPlayback.setEarpiece(false);
  expect(device.room.audioMode).toBe('inCommunication');
  audioSessionGuard.set(false);
});

it('lets the music of another app go on after the call', async () => {
  await callAudio.start();
  expect(device.room.music).toBe('paused');
  await callAudio.stop();
  expect(device.room.music).toBe('playing');
});
