import { useRef } from 'react';
import type { GestureResponderEvent } from 'react-native';

const MAX_DRIFT = 20;

/** Press handlers for something that is also swiped: with a mouse, a swipe ends in a click. */
export function useStillPress(onPress: (event: GestureResponderEvent) => void) {
  const startX = useRef<number>(undefined);

  return {
    onPressIn: (event: GestureResponderEvent) => {
      startX.current = event.nativeEvent.pageX;
    },
    onPress: (event: GestureResponderEvent) => {
      const start = startX.current;
      startX.current = undefined;
      const hasDrifted = start !== undefined && Math.abs(event.nativeEvent.pageX - start) > MAX_DRIFT;
      if (!hasDrifted) onPress(event);
    },
  };
}
