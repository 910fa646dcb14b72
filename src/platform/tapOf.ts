import type { GestureResponderEvent } from 'react-native';

export interface Tap {
  x: number;
  y: number;
  at: number;
}

/** Where and when the finger lifted. Nothing if a key, a switch or a screen reader pressed. */
export function tapOf(event: GestureResponderEvent): Tap | undefined {
  const { pageX, pageY, timestamp } = event.nativeEvent;
  return pageX ? { x: pageX, y: pageY, at: timestamp } : undefined;
}
