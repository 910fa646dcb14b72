import { noop } from 'es-toolkit';
import { useEffect } from 'react';

import { audioPlayback } from '@/platform/audio/audioPlayback';
import { vibration } from '@/platform/vibration';

const SOUND: number = require('@/assets/sounds/call_ringtone.wav');
const PATTERN_MS = [0, 900, 900];

const setModest = (on: boolean) => void audioPlayback.setModest(on).catch(noop);

/** Rings and vibrates for as long as it is drawn. A phone on silent only vibrates. */
export function Ringtone() {
  useEffect(() => {
    const player = audioPlayback.createPlayer(SOUND, { loop: true });
    setModest(true);
    player.play();
    vibration.ring(PATTERN_MS);
    return () => {
      player.release();
      setModest(false);
      vibration.stop();
    };
  }, []);
  return null;
}
