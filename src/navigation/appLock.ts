import { createStore } from '@/lib/createStore';
import { useStore } from '@/lib/useStore';

import { INITIAL_LOCK_STATE, isCovering, type LockEvent, nextLockState } from './lockState';
import { isSignedInRoute } from './routeLayout';

const state = createStore(INITIAL_LOCK_STATE);

/** Whether somebody has to unlock the app. Signed-in routes open only while nobody has. */
export const appLock = {
  get: state.get,
  subscribe: state.subscribe,
  send: (event: LockEvent) => state.update((now) => nextLockState(now, event)),
};

export const isUnlocked = () => appLock.get().status === 'open';

/** Whether the lock lies over the app. */
export const useIsLockCover = () => useStore(appLock, isCovering);

/** The one gate before signed-in routes, which `navigate` and its kin all ask. */
export const isBehindLock = (name: string) => !isUnlocked() && isSignedInRoute(name);

/** Runs `start` whenever the app is unlocked, and what it returned as soon as it no longer is. */
export function whileUnlocked(start: () => () => void): () => void {
  let stop: (() => void) | undefined;

  function follow() {
    if (isUnlocked()) {
      stop ??= start();
    } else {
      stop?.();
      stop = undefined;
    }
  }

  follow();
  const unsubscribe = appLock.subscribe(follow);
  return () => {
    unsubscribe();
    stop?.();
  };
}
