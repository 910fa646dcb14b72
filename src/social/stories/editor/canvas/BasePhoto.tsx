/*
 * Shows the photo at a position, zoom and rotation held in shared values, so that fingers move it
 * without a React render. A drag changes the position here, while the canvas pinch changes zoom
 * and rotation through the target registered below. When a gesture is over, `save` reports all
 * four values through `onChange`, and a new `base` from the parent flows back into them through
 * the effect. Positions are fractions of the canvas, so they hold at any canvas size.
 */
import { Image } from 'expo-image';
import { useEffect } from 'react';
import {
  GestureDetector,
  GestureStateManager,
  State,
  type TapGesture,
  useCompetingGestures,
  usePanGesture,
} from 'react-native-gesture-handler';
import { clamp, type SharedValue, useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { type CanvasGestures, type CanvasPinch, useCanvasPinchTarget } from '@/media/editor/canvasPinch';
import { files } from '@/platform/files';
import type { BaseTransform } from '@/social/stories/editor/BaseTransform';
import { MAX_ZOOM, MIN_ZOOM } from '@/social/stories/editor/StoryWork';
import type { CanvasSize } from '@/social/stories/editor/strokes';
import { AnimatedView, StyleSheet, View } from '@/ui/primitives';

/**
 * Names the photo among the pinch targets, where the layers go by their own ids; the canvas uses
 * it as the target to fall back on.
 */
export const PHOTO_TARGET = '__photo__';

/** How far a finger moves before it drags, in points. */
const DRAG_SLOP = 10;

interface Props extends CanvasSize {
  uri: string;
  base: BaseTransform;
  /** Shared with the zoom slider. */
  zoom: SharedValue<number>;
  isMovable: boolean;
  pinch: CanvasPinch;
  canvasGestures: CanvasGestures;
  onChange: (base: BaseTransform) => void;
  tap: TapGesture;
}

/** The story's photo, placed as the export will place it. */
export function BasePhoto({
  uri,
  width,
  height,
  base,
  zoom,
  isMovable,
  pinch,
  canvasGestures,
  onChange,
  tap,
}: Props) {
  const x = useSharedValue(base.x);
  const y = useSharedValue(base.y);
  const rotation = useSharedValue(base.rotation);

  // A shared value reads its starting value just once, so a later `base` has to be copied in here.
  // `zoom` belongs to the caller and gets the photo's value here too.
  useEffect(() => {
    x.set(base.x);
    y.set(base.y);
    zoom.set(base.zoom);
    rotation.set(base.rotation);
  }, [base, x, y, zoom, rotation]);

  const save = () => onChange({ x: x.get(), y: y.get(), zoom: zoom.get(), rotation: rotation.get() });
  useCanvasPinchTarget(pinch, PHOTO_TARGET, zoom, rotation, MIN_ZOOM, MAX_ZOOM, save);

  const touchedAt = useSharedValue({ x: 0, y: 0 });
  // With manual activation the pan waits until `onTouchesMove` activates or fails it. That leaves
  // a still finger to the tap, which competes with this gesture.
  const drag = usePanGesture({
    enabled: isMovable,
    maxPointers: 1,
    manualActivation: true,
    simultaneousWith: [canvasGestures.pinch, canvasGestures.rotate],
    onTouchesDown: ({ allTouches: [touch] }) => {
      'worklet';
      if (touch) touchedAt.set({ x: touch.absoluteX, y: touch.absoluteY });
    },
    onTouchesMove: ({ handlerTag, state, allTouches: [touch] }) => {
      'worklet';
      // The second finger of a pinch often rests on the photo beside a small layer.
      if (pinch.heldId.get() || pinch.phase.get() > 0) GestureStateManager.fail(handlerTag);
      else if (touch && state === State.BEGAN) {
        // Measured in a straight line from the first touch: a move of 6 by 8 points is 10 and
        // still waits, one of 8 by 8 is about 11.3 and starts the drag.
        const distance = Math.hypot(touch.absoluteX - touchedAt.get().x, touch.absoluteY - touchedAt.get().y);
        if (distance > DRAG_SLOP) GestureStateManager.activate(handlerTag);
      }
    },
    onUpdate: ({ changeX, changeY }) => {
      'worklet';
      // Some of the photo always stays within reach.
      const reach = Math.max(1, zoom.get()) / 2;
      // Points become fractions: 36 points on a canvas 360 wide add 0.1. At zoom 1 or less the
      // centre can go 0.5 either way, to the canvas edge; at zoom 2 it can go 1, a whole canvas
      // width.
      x.set(clamp(x.get() + changeX / width, -reach, reach));
      y.set(clamp(y.get() + changeY / height, -reach, reach));
    },
    onDeactivate: () => {
      'worklet';
      // Gesture callbacks run on the UI thread, while `save` calls into React code, so it has to
      // be scheduled on the other one.
      scheduleOnRN(save);
    },
  });
  const gesture = useCompetingGestures(drag, tap);

  // The translation stands before the rotation and the scale, so a drag follows the finger in
  // canvas points however far the photo is turned or zoomed.
  const placed = useAnimatedStyle(() => ({
    transform: [
      { translateX: x.get() * width },
      { translateY: y.get() * height },
      { rotate: `${rotation.get()}rad` },
      { scale: zoom.get() },
    ],
  }));

  // The gesture sits on a still view that fills the canvas, not on the moving photo, so touches
  // beside a shrunken photo count too.
  return (
    <GestureDetector gesture={gesture}>
      <View collapsable={false} style={StyleSheet.absoluteFill}>
        <AnimatedView style={[styles.fill, placed]}>
          <Image
            source={{ uri: files.toUri(uri) }}
            accessibilityLabel=""
            draggable={false}
            contentFit="contain"
            allowDownscaling={false}
            style={styles.fill}
          />
        </AnimatedView>
      </View>
    </GestureDetector>
  );
}

const styles = StyleSheet.create({ fill: { flex: 1 } });
