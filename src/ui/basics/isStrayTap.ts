import type { GestureResponderEvent } from 'react-native';

import { DOUBLE_TAP_MS, noteTap } from '@/lib/lastTap';
import { type Tap, tapOf } from '@/platform/tapOf';

const APART = 30;

let counted: (Tap & { button: string }) | undefined;

/**
 * Whether this is the second tap of a double tap that has begun on another `button`. It was not meant for this one, which has
 * come under the finger meanwhile, such as the next row's "Remove".
 */
export function isStrayTap(event: GestureResponderEvent, button: string) {
  const tap = tapOf(event);
  if (!tap) return false;
  const isStray =
    counted !== undefined &&
    counted.button !== button &&
    tap.at - counted.at < DOUBLE_TAP_MS &&
    Math.hypot(tap.x - counted.x, tap.y - counted.y) < APART;
  if (isStray) return true;
  counted = { ...tap, button };
  noteTap();
  return false;
}
