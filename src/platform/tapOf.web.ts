import type { GestureResponderEvent } from 'react-native';

import type { Tap } from './tapOf';

/** Only for a finger: the browser tests click with a mouse, and know what comes before it is there to be read. */
export function tapOf(event: GestureResponderEvent): Tap | undefined {
  const { pointerType, pageX, pageY, timeStamp } = event.nativeEvent as unknown as PointerEvent;
  return pointerType === 'touch' ? { x: pageX, y: pageY, at: timeStamp } : undefined;
}
