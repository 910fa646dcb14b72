import { useEffect } from 'react';

import { audioPlayback } from '@/platform/audio/audioPlayback';
import { vibration } from '@/platform/vibration';

const SOUND: number = require('@/assets/sounds/call_ringtone.wav');
const PATTERN_MS = [0, 900, 900];

/** Rings and vibrates for as long as it is drawn. */
export function Ringtone() {
  useEffect(() => {
    const player = audioPlayback.createPlayer(SOUND, { loop: true });
    player.play();
    vibration.ring(PATTERN_MS);
    return () => {
      player.release();
      vibration.stop();
    };
  }, []);
  return null;
}
