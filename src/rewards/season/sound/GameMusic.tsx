import { noop } from 'es-toolkit';
import { useEffect } from 'react';

import { useAppState } from '@/platform/appState';
import { audioPlayback } from '@/platform/audio/audioPlayback';

const SOUND: number = require('@/assets/sounds/cg_music.wav');
const VOLUME = 0.35;

/** Loops while the app is in front. */
export function GameMusic({ playing }: { playing: boolean }) {
  const isHeard = useAppState() === 'active' && playing;

  useEffect(() => {
    if (!isHeard) return undefined;
    const player = audioPlayback.createPlayer(SOUND, { loop: true, volume: VOLUME });
    player.play();
    return player.release;
  }, [isHeard]);

  // The game's sounds leave the music of other apps alone, and a silenced phone silent.
  useEffect(() => {
    const setModest = (on: boolean) => void audioPlayback.setModest(on).catch(noop);
    setModest(true);
    return () => setModest(false);
  }, []);

  return null;
}
