import { useEffect } from 'react';

import { appState } from '@/platform/appState';
import { playOnce } from '@/platform/audio/playOnce';
import { recordingGuard } from '@/platform/video/audioSessionGuard';

const SOUND: number = require('@/assets/sounds/typing.wav');
const PLAYBACK = { volume: 0.9, limitMs: 1500 };

/** Plays once for each new `playKey`, while the app is in front and nobody records a voice message. */
export function TypingSound({ playKey }: { playKey?: string | number }) {
  useEffect(() => {
    const isHeard = playKey && appState.current() === 'active' && !recordingGuard.get();
    return isHeard ? playOnce(SOUND, PLAYBACK) : undefined;
  }, [playKey]);
  return null;
}
