import { noop } from 'es-toolkit';
import { useEffect, useState } from 'react';

import { createQueue } from '@/lib/createQueue';
import { audioPlayback } from '@/platform/audio/audioPlayback';
import { callAudio } from '@/platform/callAudio';
import { audioSessionGuard } from '@/platform/video/audioSessionGuard';

/** How many open screens have live sound. */
let holders = 0;

interface Wish {
  use?: 'listening';
}
/** How they want the phone to sound, the newest last. */
const wishes: Wish[] = [];
let current: Wish | undefined;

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

/** Gives the newest screen its way of sounding, and films and music theirs after the last. */
const follow = () =>
  inOrder(async () => {
    const next = wishes.at(-1);
    if (next?.use === current?.use && Boolean(next) === Boolean(current)) return;
    current = next;
    if (next) await callAudio.start(next.use);
    else await callAudio.stop();
  }).catch(console.warn);

/** Films and voice messages set the phone's sound anew, which a call that ends later would undo. */
const release = () =>
  inOrder(async () => {
    holders -= 1;
    if (holders === 0) audioSessionGuard.set(false);
  });

/**
 * Switches the phone's sound to the room as soon as `isWanted`. True once it has, or could not. From before that until
 * its screen closes, films leave the phone's sound alone.
 */
export function useCallAudio(isWanted: boolean, use?: 'listening'): boolean {
  const [isReady, setReady] = useState(false);

  useEffect(() => {
    if (!isWanted) return undefined;
    const wish = { use };
    wishes.push(wish);
    void follow().then(() => setReady(true));
    return () => {
      wishes.splice(wishes.indexOf(wish), 1);
      void follow();
    };
  }, [isWanted, use]);

  // Below the other, so that a call that is left ends first.
  useEffect(() => {
    holders += 1;
    audioSessionGuard.set(true);
    return () => void release();
  }, []);

  return isReady;
}
