import { getFeature } from '@/config/appConfigStore';
import { onForegroundPush } from '@/core/push/foregroundPushes';
import { createAccountStore } from '@/lib/createAccountStore';
import { createEmitter } from '@/lib/createEmitter';

import { AiVideo, type AiVideoMe } from './AiVideo';

const MAX_AGE_MS = 45_000;

interface Known {
  me: AiVideoMe | null;
  readAt: number;
  /** Whether a first read has ended, well or not. */
  isRead: boolean;
}

export const knownAiVideoMe = createAccountStore<Known>(() => ({ me: null, readAt: 0, isRead: false }));
const inFlight = createAccountStore<Promise<AiVideoMe | null> | null>(() => null);
const changes = createEmitter();

export const onAiVideoChanged = changes.subscribe;

/** Never rejects: after a failure it answers what was known. Callers that ask together share one request. */
export function getAiVideoMe(force = false): Promise<AiVideoMe | null> {
  if (!getFeature('aiVideo')) return Promise.resolve(null);
  const { me, readAt } = knownAiVideoMe.get();
  if (!force && me && Date.now() - readAt < MAX_AGE_MS) return Promise.resolve(me);
  const pending = inFlight.get();
  if (!force && pending) return pending;

  const reading: Promise<AiVideoMe | null> = AiVideo.me().then(
    (fresh) => end({ me: fresh, readAt: Date.now(), isRead: true }),
    () => end({ ...knownAiVideoMe.get(), isRead: true }),
  );
  // A later read, or a change, has made this answer old.
  function end(known: Known) {
    if (inFlight.get() !== reading) return known.me;
    inFlight.set(null);
    knownAiVideoMe.set(known);
    return known.me;
  }
  inFlight.set(reading);
  return reading;
}

/** Call it when a video was ordered or has moved on: whatever shows the allowance reads it again. */
export function notifyAiVideoChanged() {
  inFlight.set(null);
  knownAiVideoMe.update((known) => ({ ...known, readAt: 0 }));
  changes.emit();
}

export const followAiVideoPushes = () =>
  onForegroundPush(({ type }) => {
    if (type?.startsWith('AI_VIDEO')) notifyAiVideoChanged();
  });
