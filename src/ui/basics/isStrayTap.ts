import type { GestureResponderEvent } from 'react-native';

import { DOUBLE_TAP_MS, hasJustAnswered, hasJustTapped, isJustNow, noteTap } from '@/lib/lastTap';
import { type Tap, tapOf } from '@/platform/tapOf';

const APART = 30;

let counted: (Tap & { button: string }) | undefined;
let doneAt = 0;
let scrolledAt: number | undefined;
/** Since the last press. */
let hasScrolled = false;

/** Call when the work that a press of `button` has begun is done. Counts unless the member has moved on since. */
export function noteDone(button: string) {
  if (counted?.button === button) doneAt = Date.now();
}

/** Whoever types after a press no longer waits for it, and means the next one. */
export const noteMovingOn = () => void (counted = undefined);

const TURNED = 'turned';
let turnedAt = 0;

/**
 * Call when a button has come by itself where another was, such as "Pay" for "Top up". Whoever taps in that instant means
 * the other one. Nothing follows if it came with what they have just chosen.
 */
export function noteTurned() {
  if (!hasJustTapped()) turnedAt = Date.now();
}

/** A button keeps its place when it takes another name or state. */
const placeOf = (button: string) => button.split(' ', 1)[0];

/** Whoever has scrolled means another button, but not the same one again, which they cannot have seen done. */
const isMeant = (button: string) => hasScrolled && placeOf(button) !== placeOf(counted?.button ?? '');

/**
 * What the first of the taps that this one goes on with has pressed: quick ones, and those of somebody who taps on until
 * the work is done, and cannot have seen yet that it is.
 */
function pressedFirst(tap: Tap, button?: string) {
  // A finger that only slips while it taps on in haste is soon back.
  hasScrolled ||= scrolledAt !== undefined && !isJustNow(scrolledAt);
  scrolledAt = undefined;
  if (hasJustAnswered()) {
    hasScrolled = false;
    return 'alert';
  }
  if (button !== undefined && isMeant(button)) return undefined;
  const isNext =
    counted &&
    (tap.at - counted.at < DOUBLE_TAP_MS || isJustNow(doneAt)) &&
    Math.hypot(tap.x - counted.x, tap.y - counted.y) < APART;
  return isNext ? counted?.button : undefined;
}

function count(tap: Tap, button: string) {
  counted = { ...tap, button };
  noteTap();
}

/**
 * Hears of every touch, also on a button that is at work and on what is no button: whoever goes on tapping there in haste
 * still means the first one.
 */
function noteTouch(event: GestureResponderEvent) {
  const tap = tapOf(event);
  const first = tap && pressedFirst(tap);
  if (tap && first !== undefined) count(tap, first);
}

/**
 * Whether this is the second tap of a double tap that has begun on another `button`, or on an alert. It was not meant for
 * this one, which has come under the finger meanwhile, such as the next row's "Remove". Nor is a tap right after
 * `noteTurned`.
 */
export function isStrayTap(event: GestureResponderEvent, button: string) {
  const tap = tapOf(event);
  if (!tap) return false;
  const meant = isJustNow(turnedAt) ? TURNED : (pressedFirst(tap, button) ?? button);
  if (meant === button) hasScrolled = false;
  count(tap, meant);
  return meant !== button;
}

/** For the view around the whole app. A list that begins to scroll takes the touch away. */
export const touchProps = {
  onTouchEndCapture: noteTouch,
  onTouchCancelCapture: () => void (scrolledAt = Date.now()),
};
