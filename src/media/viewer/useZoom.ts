import { usePinchGesture, useTapGesture } from 'react-native-gesture-handler';
import { clamp, useSharedValue, withSpring } from 'react-native-reanimated';

import { clampOffset, offsetAround } from './zoomMath';

export const SPRING = { damping: 20, stiffness: 220, mass: 1 };
export const TAP_MS = 250;
export const TAP_SLOP = 16;
const MAX_SCALE = 5;
const MIN_LIVE_SCALE = 0.8;
/** How far the fingers may go beyond the largest scale. */
const LIVE_EXCESS = 1.2;
const DOUBLE_TAP_SCALE = 2.5;

interface ZoomLimits {
  maxScale?: number;
  /** Where a double tap goes. At 1 it only undoes a zoom. */
  doubleTapScale?: number;
}

/** The scale and the offset of a picture in a frame of this size, with the gestures that zoom it. */
export function useZoom(
  width: number,
  height: number,
  { maxScale = MAX_SCALE, doubleTapScale = DOUBLE_TAP_SCALE }: ZoomLimits = {},
) {
  const scale = useSharedValue(1);
  const tx = useSharedValue(0);
  const ty = useSharedValue(0);
  /** The scale that the last gesture ended at. */
  const savedScale = useSharedValue(1);
  const pinchStart = useSharedValue({ focusX: 0, focusY: 0, x: 0, y: 0 });

  const settle = (toScale: number, x: number, y: number) => {
    'worklet';
    savedScale.set(toScale);
    scale.set(withSpring(toScale, SPRING));
    tx.set(withSpring(clampOffset(x, width, toScale), SPRING));
    ty.set(withSpring(clampOffset(y, height, toScale), SPRING));
  };

  const pinch = usePinchGesture({
    onActivate: ({ focalX, focalY }) => {
      'worklet';
      pinchStart.set({ focusX: focalX - width / 2, focusY: focalY - height / 2, x: tx.get(), y: ty.get() });
    },
    onUpdate: (event) => {
      'worklet';
      const { focusX, focusY, x, y } = pinchStart.get();
      const live = clamp(savedScale.get() * event.scale, MIN_LIVE_SCALE, maxScale * LIVE_EXCESS);
      scale.set(live);
      tx.set(offsetAround(focusX, x, live / savedScale.get()));
      ty.set(offsetAround(focusY, y, live / savedScale.get()));
    },
    onDeactivate: () => {
      'worklet';
      settle(clamp(scale.get(), 1, maxScale), tx.get(), ty.get());
    },
  });

  const doubleTap = useTapGesture({
    numberOfTaps: 2,
    maxDelay: TAP_MS,
    maxDistance: TAP_SLOP,
    onActivate: ({ x, y }) => {
      'worklet';
      const toScale = savedScale.get() > 1 ? 1 : doubleTapScale;
      settle(toScale, offsetAround(x - width / 2, 0, toScale), offsetAround(y - height / 2, 0, toScale));
    },
  });

  return { scale, savedScale, tx, ty, pinch, doubleTap };
}

export type Zoom = ReturnType<typeof useZoom>;
