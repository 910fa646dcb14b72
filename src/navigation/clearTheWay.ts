import { watchAccount } from '@/lib/accountChange';
import { createEmitter } from '@/lib/createEmitter';

import { isUnlocked } from './appLock';
import { inUse } from './inUse';
import { moveIn } from './navigate';
import { type OpenWindow, openWindows } from './openWindows';

interface WaitingMove {
  run: () => void;
  isSameMember: () => boolean;
  hasTold: boolean;
}

const waits = createEmitter();
/** Tells that something from outside waits for what the member is writing or recording in a sheet. */
export const onMoveWaits = waits.subscribe;

let waiting: WaitingMove | undefined;
const askedToClose = new Set<string>();

/** The window on top that a screen would open behind. */
const windowAbove = () => openWindows.get().findLast(({ isScreen }) => !isScreen);
const isKept = ({ id }: OpenWindow) => inUse.get().some(({ windowId }) => windowId === id);

function goOn() {
  const move = waiting;
  if (!move) return;
  if (!move.isSameMember()) return finish();
  // While the app is locked the move is held, and comes again.
  const above = isUnlocked() ? windowAbove() : undefined;
  if (!above) {
    finish();
    move.run();
  } else if (isKept(above)) {
    if (!move.hasTold) waits.emit();
    move.hasTold = true;
  } else if (!askedToClose.has(above.id)) {
    askedToClose.add(above.id);
    above.onBack?.();
  }
}

function finish() {
  waiting = undefined;
  askedToClose.clear();
}

// A window reports while React is at work, where nothing may be closed.
const goOnLater = () => queueMicrotask(goOn);
openWindows.subscribe(goOnLater);
inUse.subscribe(goOnLater);

/**
 * Runs a move once no window stands over the screens. It closes those that hold nothing of the member's, and waits for
 * the others. The newest move wins.
 */
export function clearTheWay(run: () => void) {
  finish();
  waiting = { run, isSameMember: watchAccount(), hasTold: false };
  goOn();
}

/** Opens a route for what comes from outside: a link, a push, an invitation. */
export const arrive = (name: string, params?: object) => clearTheWay(() => void moveIn(name, params));
