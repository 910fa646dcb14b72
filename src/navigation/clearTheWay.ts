import { watchAccount } from '@/lib/accountChange';
import { createEmitter } from '@/lib/createEmitter';

import { isUnlocked } from './appLock';
import { inUse } from './inUse';
import { moveIn } from './navigate';
import { type OpenWindow, openWindows } from './openWindows';

const waits = createEmitter();
/** Tells that something from outside waits for what the member is writing or recording in a sheet. */
export const onMoveWaits = waits.subscribe;

let waiting: readonly (() => void)[] = [];
let hasTold = false;
const askedToClose = new Set<string>();

/** The window on top that a screen would open behind. While the app is locked a move is held, and comes again. */
const windowAbove = () =>
  isUnlocked() ? openWindows.get().findLast(({ isScreen }) => !isScreen) : undefined;

const isKept = ({ id }: OpenWindow) => inUse.get().some(({ windowId }) => windowId === id);

function goOn() {
  if (waiting.length === 0) return;
  const above = windowAbove();
  if (!above) {
    const moves = waiting;
    waiting = [];
    hasTold = false;
    askedToClose.clear();
    for (const move of moves) move();
  } else if (isKept(above)) {
    if (!hasTold) waits.emit();
    hasTold = true;
  } else if (!askedToClose.has(above.id)) {
    askedToClose.add(above.id);
    above.onBack?.();
  }
}

// A window reports while React is at work, where nothing may be closed.
const goOnLater = () => queueMicrotask(goOn);
openWindows.subscribe(goOnLater);
inUse.subscribe(goOnLater);

/**
 * Runs a move once no window stands over the screens. It closes those that hold nothing of the member's, and waits for
 * the others.
 */
export function clearTheWay(move: () => void) {
  waiting = [...waiting, move];
  goOn();
}

/** Opens a route for what comes from outside to the account in use, such as an invitation. */
export function arrive(name: string, params?: object) {
  const isSameMember = watchAccount();
  clearTheWay(() => {
    if (isSameMember()) moveIn(name, params);
  });
}

/** The same for what any account may open, such as a link. */
export const arriveForAnybody = (name: string, params?: object) =>
  clearTheWay(() => {
    moveIn(name, params);
  });
