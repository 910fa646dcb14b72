import { useEffect } from 'react';
import { useWindowDimensions } from 'react-native';
import { usePanGesture } from 'react-native-gesture-handler';
import { clamp, useSharedValue, withTiming } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { direction } from '@/platform/direction';

import { letsPageScroll } from './letsPageScroll';

const SLIDE = { duration: 220 };
/** How far ahead a fling is followed to choose its page. */
const FLING_SECONDS = 0.2;
/** The way the pages move on screen to bring the next one in. */
export const FORWARD = direction.isRTL ? 1 : -1;

interface PagerOptions {
  index: number;
  count: number;
  /** A swipe has settled on another page. */
  onSelect: (index: number) => void;
  enabled: boolean;
}

/** The swipe between pages about as wide as the window. `position` counts pages and follows the finger. */
export function usePager({ index, count, onSelect, enabled }: PagerOptions) {
  const { width } = useWindowDimensions();
  const position = useSharedValue(index);

  useEffect(() => position.set(withTiming(index, SLIDE)), [position, index]);

  function positionAfter(distance: number) {
    'worklet';
    return clamp(index + clamp((distance * FORWARD) / width, -1, 1), 0, count - 1);
  }

  const swipe = usePanGesture(
    letsPageScroll({
      enabled,
      // Two fingers want to zoom what is on the page.
      maxPointers: 1,
      activeOffsetX: [-20, 20],
      failOffsetY: [-12, 12],
      onUpdate: ({ translationX }) => {
        'worklet';
        position.set(positionAfter(translationX));
      },
      onDeactivate: ({ translationX, velocityX, canceled }) => {
        'worklet';
        const target = canceled ? index : Math.round(positionAfter(translationX + velocityX * FLING_SECONDS));
        position.set(withTiming(target, SLIDE));
        if (target !== index) scheduleOnRN(onSelect, target);
      },
    }),
  );

  return { position, swipe };
}
