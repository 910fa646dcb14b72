import type { GestureResponderEvent } from 'react-native';

import { DOUBLE_TAP_MS, hasJustAnswered, noteTap } from '@/lib/lastTap';
import { type Tap, tapOf } from '@/platform/tapOf';

const APART = 30;

let counted: (Tap & { button: string }) | undefined;

/**
 * Whether this is the second tap of a double tap that has begun on another `button`, or on an alert. It was not meant for
 * this one, which has come under the finger meanwhile, such as the next row's "Remove".
 */
export function isStrayTap(event: GestureResponderEvent, button: string) {
  const tap = tapOf(event);
  if (!tap) return false;
  const last = hasJustAnswered() ? { ...tap, button: 'alert' } : counted;
  const isStray =
    last !== undefined &&
    last.button !== button &&
    tap.at - last.at < DOUBLE_TAP_MS &&
    Math.hypot(tap.x - last.x, tap.y - last.y) < APART;
  // Whoever goes on tapping in haste still means the first button.
  counted = { ...tap, button: isStray ? last.button : button };
  noteTap();
  return isStray;
}
