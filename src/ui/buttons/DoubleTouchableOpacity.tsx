/*
 * Tells a single tap from a double one with a timer: the first tap starts it, and a second one
 * before it runs out cancels it and counts as a double press.
 */
import { useEffect, useRef } from 'react';
import type { GestureResponderEvent } from 'react-native';

import { Touchable, type TouchableProps } from './Touchable';
import { useStillPress } from './useStillPress';

interface Props extends TouchableProps {
  onDoublePress?: (event: GestureResponderEvent) => void;
  /** How long, in milliseconds, a single tap waits for a second one. */
  doublePressDelay?: number;
}

export function DoubleTouchableOpacity({ onPress, onDoublePress, doublePressDelay = 550, ...props }: Props) {
  const waitingTap = useRef<ReturnType<typeof setTimeout>>(undefined);

  // Without this a tap still waiting would call `onPress` after the component has gone.
  useEffect(() => () => clearTimeout(waitingTap.current), []);

  function countTap(event: GestureResponderEvent) {
    // An undefined ref means that no tap is waiting, so both ways out must reset it. With 550 ms,
    // taps at 0 and 300 make one double press, while taps at 0 and 600 make two single ones.
    if (waitingTap.current === undefined) {
      waitingTap.current = setTimeout(() => {
        waitingTap.current = undefined;
        onPress?.(event);
      }, doublePressDelay);
      return;
    }
    clearTimeout(waitingTap.current);
    waitingTap.current = undefined;
    onDoublePress?.(event);
  }

  const press = useStillPress(countTap);
  return <Touchable {...props} {...press} pressedOpacity={1} />;
}
