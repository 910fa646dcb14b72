import { usePanGesture } from 'react-native-gesture-handler';
import { withDelay, withTiming, type SharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

const CLOSE_DISTANCE = 90;
const CLOSE_VELOCITY = 900;
const SETTLE_MS = 180;
/** Longer than the exit, so that a sheet returns only when its caller kept it open. */
const STAY_MS = 320;

/** A downward drag that moves `offset` and asks to close when it goes far or fast enough. */
export function useDragToClose(offset: SharedValue<number>, enabled: boolean, onClose: () => void) {
  return usePanGesture({
    enabled,
    activeOffsetY: 8,
    failOffsetX: [-24, 24],
    onUpdate: ({ translationY }) => {
      'worklet';
      offset.set(Math.max(0, translationY));
    },
    onDeactivate: ({ translationY, velocityY, canceled }) => {
      'worklet';
      const closes = !canceled && (translationY > CLOSE_DISTANCE || velocityY > CLOSE_VELOCITY);
      offset.set(withDelay(closes ? STAY_MS : 0, withTiming(0, { duration: SETTLE_MS })));
      if (closes) scheduleOnRN(onClose);
    },
  });
}
