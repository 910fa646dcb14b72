/*
 * Checks when playback may touch the phone's shared audio mode, and when a requested sound may
 * really start, using a simulated device.
 */
import { areAlertsHeld } from '@/platform/heldAlerts';
import { device } from '@/testing/device';

import { audioPlayback } from './audioPlayback';

it('leaves a telephone call where it is heard, and lets the music of other apps play on afterwards', async () => {
  device.players.phoneMode = 2;
  device.room.audioMode = 'inCall';
  await audioPlayback.setEarpiece(true);
  await audioPlayback.setEarpiece(false);
  // Playing applies the mode too, so it must hold back during a call just as the earpiece switch
  // does.
  audioPlayback.createPlayer('typing.wav').play();
  expect(device.room.audioMode).toBe('inCall');

  device.players.phoneMode = 0;
  audioPlayback.createPlayer('typing.wav').play();
  expect(device.players.hasSoundAlone()).toBe(false);
});

it('plays nothing beneath the app lock, and afterwards only what is still wanted', async () => {
  areAlertsHeld.set(true);
  const [music, given] = [audioPlayback.createPlayer('music.mp3'), audioPlayback.createPlayer('given.mp3')];
  for (const player of [music, given]) player.play();
  // Release withdraws the wish to play, so the held start finds nothing to do once the lock opens.
  given.release();
  expect(device.players.audio.map(({ playing }) => playing)).toEqual([false, false]);
  areAlertsHeld.set(false);
  // Gives the held starts a turn to run.
  await Promise.resolve();
  expect(device.players.audio.map(({ playing }) => playing)).toEqual([true, false]);
});
