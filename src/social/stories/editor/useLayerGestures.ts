import { clamp } from 'es-toolkit';
import { useEffect } from 'react';
import { useCompetingGestures, usePanGesture, useTapGesture } from 'react-native-gesture-handler';
import { useSharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { useCanvasPinchTarget, type CanvasGestures, type CanvasPinch } from '@/media/editor/canvasPinch';
import type { StoryLayer } from '@/social/stories/layers/StoryLayer';
import { hapticTick } from '@/ui/haptics';

import { isOverTrash } from './trashZone';

const MIN_SCALE = 0.25;
const MAX_SCALE = 6;

export interface LayerGestureProps {
  item: StoryLayer;
  /** Of the canvas, as it is displayed. */
  width: number;
  height: number;
  disabled?: boolean;
  selected?: boolean;
  onSelect?: (id: string) => void;
  onChange: (layer: StoryLayer) => void;
  onDelete: (id: string) => void;
  /** A tap on the layer that is already selected. */
  onTap?: (layer: StoryLayer) => void;
  onDragState?: (active: boolean, overTrash: boolean) => void;
  pinch?: CanvasPinch;
  canvasGestures?: CanvasGestures;
  /** The target that gets the pinch back after a touch without one, unless the layer is selected. */
  releaseTo?: string;
}

/** Moves a layer on the interface thread, and reports once when the fingers lift. */
export function useLayerGestures({
  item,
  width,
  height,
  disabled,
  selected,
  pinch,
  canvasGestures,
  releaseTo,
  ...host
}: LayerGestureProps) {
  const { id } = item;
  const tx = useSharedValue(item.x * width);
  const ty = useSharedValue(item.y * height);
  const scale = useSharedValue(item.scale || 1);
  const rotation = useSharedValue(item.rotation);
  const start = useSharedValue({ x: 0, y: 0 });
  const overTrash = useSharedValue(false);

  // Keyed by the record: a layer dragged past the edge twice gets the same numbers, and must still come back.
  useEffect(() => {
    tx.set(item.x * width);
    ty.set(item.y * height);
    scale.set(item.scale || 1);
    rotation.set(item.rotation);
  }, [item, width, height, tx, ty, scale, rotation]);

  function save() {
    host.onChange({
      ...item,
      x: clamp(tx.get() / width, 0, 1),
      y: clamp(ty.get() / height, 0, 1),
      scale: scale.get(),
      rotation: rotation.get(),
    });
  }

  function reportDrag(isOver: boolean) {
    if (isOver) hapticTick();
    host.onDragState?.(true, isOver);
  }

  function commit(isOver: boolean) {
    // The gesture must finish before its view goes away.
    if (isOver) setTimeout(() => host.onDelete(id), 0);
    else save();
    host.onDragState?.(false, false);
  }

  const tapped = () => (selected ? host.onTap?.(item) : host.onSelect?.(id));

  useCanvasPinchTarget(pinch, id, scale, rotation, MIN_SCALE, MAX_SCALE, save);

  const drag = usePanGesture({
    enabled: !disabled,
    averageTouches: true,
    simultaneousWith: canvasGestures && [canvasGestures.pinch, canvasGestures.rotate],
    onBegin: () => {
      'worklet';
      pinch?.activeId.set(id);
      pinch?.heldId.set(id);
    },
    onActivate: () => {
      'worklet';
      start.set({ x: tx.get(), y: ty.get() });
      overTrash.set(false);
      scheduleOnRN(reportDrag, false);
    },
    onUpdate: ({ translationX, translationY }) => {
      'worklet';
      tx.set(start.get().x + translationX);
      ty.set(start.get().y + translationY);
      const isOver = isOverTrash(tx.get(), ty.get(), width, height);
      if (isOver === overTrash.get()) return;
      overTrash.set(isOver);
      scheduleOnRN(reportDrag, isOver);
    },
    onDeactivate: ({ canceled }) => {
      'worklet';
      scheduleOnRN(commit, overTrash.get() && !canceled);
    },
    onFinalize: () => {
      'worklet';
      if (pinch?.heldId.get() === id) pinch.heldId.set('');
      if (!pinch || !releaseTo || selected) return;
      if (pinch.phase.get() <= 0 && pinch.activeId.get() === id) pinch.activeId.set(releaseTo);
    },
  });

  const tap = useTapGesture({
    enabled: !disabled && Boolean(host.onTap ?? host.onSelect),
    onActivate: () => {
      'worklet';
      scheduleOnRN(tapped);
    },
  });

  return { tx, ty, scale, rotation, gesture: useCompetingGestures(drag, tap) };
}
