import { device } from '@/testing/device';

import { audioPlayback } from './audioPlayback';

it('leaves a telephone call where it is heard, and lets the music of other apps play on afterwards', async () => {
  device.players.phoneMode = 2;
  device.room.audioMode = 'inCall';
  await audioPlayback.setEarpiece(true);
  await audioPlayback.setEarpiece(false);
  audioPlayback.createPlayer('typing.wav').play();
  expect(device.room.audioMode).toBe('inCall');

  device.players.phoneMode = 0;
  audioPlayback.createPlayer('typing.wav').play();
  expect(device.players.hasSoundAlone()).toBe(false);
});
