import { createEmitter } from './createEmitter';

const changes = createEmitter();
let changeCount = 0;

/** Fires on sign-out, deletion, eviction, suspension and switch. */
export const onAccountChange = changes.subscribe;

export function notifyAccountChange() {
  changeCount += 1;
  changes.emit();
}

/** Call before a wait; afterwards the returned function tells whether the same member is still signed in. */
export function watchAccount(): () => boolean {
  const countAtStart = changeCount;
  return () => changeCount === countAtStart;
}
