import { useState } from 'react';
import { useCompetingGestures, usePanGesture, useTapGesture } from 'react-native-gesture-handler';
import { clamp, useAnimatedStyle, useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { useCanvasPinchTarget } from '@/media/editor/canvasPinch';
import { hapticTick } from '@/ui/haptics';

import { type OverlayItem, isOverTrash } from './OverlayItem';
import type { OverlayHost } from './OverlayLayer';

const MIN_SCALE = 0.3;
const MAX_SCALE = 6;
const TAP_SLOP = 10;

/** Drags, pinches and taps of one item. They run on the interface thread and report when they end. */
export function useOverlayGestures(item: OverlayItem, host: OverlayHost) {
  const { width, height, capturing, pinch, canvasGestures, onDragState } = host;
  const { id } = item;
  const [firstWidth] = useState(width);
  const centre = useSharedValue({ x: item.x, y: item.y });
  const dragStart = useSharedValue({ x: 0, y: 0 });
  const scale = useSharedValue(item.scale);
  const rotation = useSharedValue(item.rotation);
  const isOver = useSharedValue(false);

  const commit = () =>
    host.onChange({ ...item, ...centre.get(), scale: scale.get(), rotation: rotation.get() });
  const edit = () => host.onEdit(item);
  // A turn later, so that the element is not unmounted while its own gesture is still ending.
  const remove = () => void setTimeout(() => host.onDelete(id));

  useCanvasPinchTarget(pinch, id, scale, rotation, MIN_SCALE, MAX_SCALE, commit);

  const drag = usePanGesture({
    enabled: !capturing,
    averageTouches: true,
    simultaneousWith: [canvasGestures.pinch, canvasGestures.rotate],
    onBegin: () => {
      'worklet';
      pinch.activeId.set(id);
    },
    onActivate: () => {
      'worklet';
      dragStart.set(centre.get());
      isOver.set(false);
      scheduleOnRN(onDragState, true, false);
    },
    onUpdate: ({ translationX, translationY }) => {
      'worklet';
      const x = dragStart.get().x * width + translationX;
      const y = dragStart.get().y * height + translationY;
      // Beyond the edge nobody could reach it again.
      centre.set({ x: clamp(x / width, 0, 1), y: clamp(y / height, 0, 1) });
      const over = isOverTrash(x, y, width, height);
      if (over === isOver.get()) return;
      isOver.set(over);
      if (over) scheduleOnRN(hapticTick);
      scheduleOnRN(onDragState, true, over);
    },
    onDeactivate: () => {
      'worklet';
      scheduleOnRN(isOver.get() ? remove : commit);
      scheduleOnRN(onDragState, false, false);
    },
  });

  const tap = useTapGesture({
    enabled: !capturing && item.kind === 'text',
    maxDistance: TAP_SLOP,
    onActivate: () => {
      'worklet';
      scheduleOnRN(edit);
    },
  });

  // The layer centres its elements, so none needs measuring and the text direction plays no part. They grow with it
  // on a foldable's other display.
  const placement = useAnimatedStyle(() => ({
    transform: [
      { translateX: (centre.get().x - 0.5) * width },
      { translateY: (centre.get().y - 0.5) * height },
      { scale: (scale.get() * width) / firstWidth },
      { rotate: `${rotation.get()}rad` },
    ],
  }));

  return { gesture: useCompetingGestures(drag, tap), placement };
}
