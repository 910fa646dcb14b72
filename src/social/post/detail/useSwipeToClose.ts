import { usePanGesture } from 'react-native-gesture-handler';

import { letsPageScroll } from '@/ui/list/letsPageScroll';

const TAKE_OVER_DISTANCE = 24;
/** How much further the finger must go sideways than up or down. */
const SIDEWAYS_RATIO = 1.4;
const DRIFT = TAKE_OVER_DISTANCE / SIDEWAYS_RATIO;
const CLOSE_DISTANCE = 70;
const CLOSE_POINTS_PER_SECOND = 400;

/** A sideways swipe in either direction. Taps and vertical scrolling stay with the content. */
export function useSwipeToClose(onClose: () => void) {
  return usePanGesture(
    letsPageScroll({
      runOnJS: true,
      maxPointers: 1,
      activeOffsetX: [-TAKE_OVER_DISTANCE, TAKE_OVER_DISTANCE],
      failOffsetY: [-DRIFT, DRIFT],
      onDeactivate: ({ translationX, velocityX, canceled }) => {
        if (canceled) return;
        // The translation counts from where the gesture took over.
        const distance = TAKE_OVER_DISTANCE + Math.abs(translationX);
        if (distance > CLOSE_DISTANCE || Math.abs(velocityX) > CLOSE_POINTS_PER_SECOND) onClose();
      },
    }),
  );
}
