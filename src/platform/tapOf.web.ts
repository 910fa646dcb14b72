import type { GestureResponderEvent } from 'react-native';

import type { Tap } from './tapOf';

/** Only for a finger: the browser tests click with a mouse, and know what comes before it is there to be read. */
export function tapOf(event: GestureResponderEvent): Tap | undefined {
  const native = event.nativeEvent as unknown as PointerEvent & Partial<TouchEvent>;
  const finger = native.pointerType === 'touch' ? native : native.changedTouches?.[0];
  return finger && { x: finger.pageX, y: finger.pageY, at: native.timeStamp };
}
