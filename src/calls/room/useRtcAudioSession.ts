import { noop } from 'es-toolkit';
import { useEffect, useState } from 'react';

import { createQueue } from '@/lib/createQueue';
import { audioPlayback } from '@/platform/audio/audioPlayback';
import { callAudio } from '@/platform/callAudio';
import { audioSessionGuard } from '@/platform/video/audioSessionGuard';

/** How many open screens have live sound. */
let holders = 0;

/** The phone answers late, and the last word counts. */
const inOrder = createQueue();

/**
 * Whether the app's sounds obey the phone's silent switch. Either choice also ends the way a call sounds, so a call that
 * begins now waits for it.
 */
export function setModestSound(on: boolean): void {
  const done = audioPlayback.setModest(on).catch(noop);
  void inOrder(() => done);
}

function release() {
  holders -= 1;
  if (holders > 0) return;
  audioSessionGuard.set(false);
  inOrder(async () => {
    if (holders === 0) await callAudio.stop();
  }).catch(console.warn);
}

/** While any screen with live sound is open, films leave the phone's sound alone. The last one gives it back. */
export function useRtcAudioSession(): void {
  useEffect(() => {
    holders += 1;
    audioSessionGuard.set(true);
    return release;
  }, []);
}

/** Switches the phone's sound to the room as soon as `isWanted`. True once it has, or could not. */
export function useCallAudio(isWanted: boolean, use?: 'listening'): boolean {
  const [isReady, setReady] = useState(false);
  useRtcAudioSession();

  useEffect(() => {
    if (!isWanted) return;
    void inOrder(() => callAudio.start(use))
      .catch(console.warn)
      .then(() => setReady(true));
  }, [isWanted, use]);

  return isReady;
}
