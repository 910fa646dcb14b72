import { useEffect } from 'react';

import { isInRoom } from '@/calls/room/giveWay';
import { setModestSound } from '@/calls/room/useRtcAudioSession';
import { audioPlayback } from '@/platform/audio/audioPlayback';
import { vibration } from '@/platform/vibration';

const SOUND: number = require('@/assets/sounds/call_ringtone.wav');
const PATTERN_MS = [0, 900, 900];

/** Rings and vibrates for as long as it is drawn. A phone on silent only vibrates. */
export function Ringtone() {
  useEffect(() => {
    const player = audioPlayback.createPlayer(SOUND, { loop: true });
    // A live or a meeting beneath the call would sound wrong afterwards.
    const isModest = !isInRoom();
    if (isModest) setModestSound(true);
    player.play();
    vibration.ring(PATTERN_MS);
    return () => {
      player.release();
      if (isModest) setModestSound(false);
      vibration.stop();
    };
  }, []);
  return null;
}
