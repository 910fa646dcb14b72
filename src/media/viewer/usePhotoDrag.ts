/*
 * Builds the pan gesture that moves a photo through the offsets it shares with the zoom hook. The
 * saved scale at the start tells a zoomed photo from one that may be pulled or swiped. Each update
 * asks `dragOf` what the drag has become and moves the photo to match. The release either slides
 * the photo out and then calls the parent, or brings it back to rest.
 */
import { useWindowDimensions } from 'react-native';
import { usePanGesture } from 'react-native-gesture-handler';
import { useSharedValue, withSpring, withTiming, type SharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { direction } from '@/platform/direction';

import { dismisses, dragOf, swipeCommits, type Drag } from './dragRules';
import { SPRING, type Zoom } from './useZoom';
import { clampOffset } from './zoomMath';

/**
 * The share of the finger's travel that the photo follows where it has no neighbour: 100 points
 * move it by 25.
 */
const RUBBER_BAND = 0.25;
const PULL_SIDE_TRAVEL = 0.3;
const MAX_DIMMING = 0.7;
const DIMMING_HEIGHT_SHARE = 0.6;
const SWIPE_OUT_MS = 160;
const DISMISS_MS = 180;
const RESTORE_MS = 150;

export interface PhotoDragOptions {
  /** The opacity of what lies behind the photo, dimmed while it is pulled down. */
  backdrop: SharedValue<number>;
  /**
   * Called after the photo has slid out, not at the moment of release.
   */
  onDismiss: () => void;
  /** 1 for the next item, -1 for the previous one. */
  onSwipe?: (step: 1 | -1) => void;
  hasPrev?: boolean;
  hasNext?: boolean;
}

/** Moves a zoomed photo. An unzoomed one is swiped to its neighbour or pulled down and away. */
export function usePhotoDrag(
  { tx, ty, savedScale }: Zoom,
  { backdrop, onDismiss, onSwipe, hasPrev, hasNext }: PhotoDragOptions,
) {
  const { width, height } = useWindowDimensions();
  // "none" stands both for moving a zoomed photo and for a drag that a second finger has ended.
  const drag = useSharedValue<Drag>('none');
  const start = useSharedValue({ x: 0, y: 0 });
  const { isRTL } = direction;

  const neighbourTowards = (travel: number) => {
    'worklet';
    // Reads as `(travel < 0) !== isRTL`. A drag to the left leads to the next item in a
    // left-to-right layout and to the previous one in a right-to-left layout.
    if (travel < 0 !== isRTL) return hasNext ? 1 : undefined;
    return hasPrev ? -1 : undefined;
  };

  return usePanGesture({
    averageTouches: true,
    onActivate: () => {
      'worklet';
      // Translations count from the start of the gesture, so a zoomed photo needs the offsets it
      // had then.
      start.set({ x: tx.get(), y: ty.get() });
      drag.set(savedScale.get() > 1 ? 'none' : 'pull');
    },
    onUpdate: ({ translationX, translationY, numberOfPointers }) => {
      'worklet';
      // Without `onSwipe` the sideways travel is passed as 0, so the drag can't become a swipe.
      drag.set(dragOf(drag.get(), numberOfPointers, onSwipe ? translationX : 0, translationY));
      if (drag.get() === 'swipe') {
        tx.set(translationX * (neighbourTowards(translationX) ? 1 : RUBBER_BAND));
        // The drag was a pull before it became a swipe and may have moved the photo down.
        ty.set(0);
      } else if (drag.get() === 'pull') {
        tx.set(translationX * PULL_SIDE_TRAVEL);
        // Upward travel counts as 0, so an unzoomed photo is never pulled above its place.
        ty.set(Math.max(0, translationY));
        // In a window 800 high, a pull of 240 gives 240 / 480, so the backdrop is at 0.5. From 336
        // on it stays at 0.3.
        backdrop.set(1 - Math.min(MAX_DIMMING, ty.get() / (DIMMING_HEIGHT_SHARE * height)));
      } else if (savedScale.get() > 1) {
        tx.set(clampOffset(start.get().x + translationX, width, savedScale.get()));
        ty.set(clampOffset(start.get().y + translationY, height, savedScale.get()));
      }
    },
    onDeactivate: ({ translationX, velocityX, velocityY }) => {
      'worklet';
      // Undefined for a pull, and for a swipe towards a side without a neighbour. Such a swipe
      // ends in the last branch and springs back, however far it went.
      const step = drag.get() === 'swipe' ? neighbourTowards(translationX) : undefined;
      if (onSwipe && step && swipeCommits(translationX, velocityX, width)) {
        tx.set(
          withTiming(Math.sign(translationX) * width, { duration: SWIPE_OUT_MS }, () =>
            scheduleOnRN(onSwipe, step),
          ),
        );
      } else if (dismisses(drag.get(), ty.get(), velocityY)) {
        backdrop.set(withTiming(0, { duration: DISMISS_MS }));
        ty.set(withTiming(height, { duration: DISMISS_MS }, () => scheduleOnRN(onDismiss)));
      } else {
        backdrop.set(withTiming(1, { duration: RESTORE_MS }));
        // A zoomed photo stays where the drag left it. The springs below would pull it back to the
        // centre.
        if (savedScale.get() > 1) return;
        tx.set(withSpring(0, SPRING));
        ty.set(withSpring(0, SPRING));
      }
    },
  });
}
