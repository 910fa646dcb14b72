import { useEffect } from 'react';

import { appState } from '@/platform/appState';
import { playOnce } from '@/platform/audio/playOnce';

const SOUND: number = require('@/assets/sounds/typing.wav');
const PLAYBACK = { volume: 0.9, limitMs: 1500 };

/** Plays once for each new `playKey`, while the app is in front. */
export function TypingSound({ playKey }: { playKey?: string | number }) {
  useEffect(
    () => (playKey && appState.current() === 'active' ? playOnce(SOUND, PLAYBACK) : undefined),
    [playKey],
  );
  return null;
}
