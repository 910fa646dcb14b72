/*
 * Stacks the story as it is edited: the photo or video at the bottom, then a plane of flat layers
 * and strokes, then a plane of stickers, then the caption and the bin. One pinch state is shared
 * by the photo and the layers, and its `activeId` tells which of them a pinch is for. Changes to
 * the work go out through `edit`; what is kept here is just the selection and the state of a
 * running drag.
 */
import { partition } from 'es-toolkit';
import { type Ref, useEffect, useState } from 'react';
import type { ViewInstance } from 'react-native';
import { GestureDetector, useTapGesture } from 'react-native-gesture-handler';
import type { SharedValue } from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { useCanvasPinch, useCanvasPinchGestures } from '@/media/editor/canvasPinch';
import type { VideoInfo } from '@/platform/video/VideoPlayerProps';
import { DrawLayer } from '@/social/stories/editor/DrawLayer';
import type { Brush } from '@/social/stories/editor/panels/BrushPanel';
import { isVideoWork, mutesOriginal, type StoryWork } from '@/social/stories/editor/StoryWork';
import type { CanvasSize } from '@/social/stories/editor/strokes';
import { TransformLayer } from '@/social/stories/editor/TransformLayer';
import type { WorkEdits } from '@/social/stories/editor/useStoryWork';
import { DESIGN_W } from '@/social/stories/layers/canvas';
import { isInteractive } from '@/social/stories/layers/layerRules';
import { LayerView } from '@/social/stories/layers/LayerView';
import { StoryCaption } from '@/social/stories/layers/StoryCaption';
import type { StoryLayer } from '@/social/stories/layers/StoryLayer';
import { StyleSheet, View } from '@/ui/primitives';
import { mediaColor } from '@/ui/theme/pinkColors';

import { BasePhoto, PHOTO_TARGET } from './BasePhoto';
import { BaseVideo } from './BaseVideo';
import { Bin } from './Bin';

interface Props extends CanvasSize {
  work: StoryWork;
  edit: WorkEdits;
  /**
   * In `draw` and `capture` the layers, the photo and the pinch are switched off and the caption
   * is hidden. `capture` also makes the stickers invisible, though they stay mounted.
   */
  mode: 'arrange' | 'draw' | 'capture';
  brush: Brush;
  isLocked: boolean;
  liveZoom: SharedValue<number>;
  /** Gets the view of all that is drawn into the story's pixels. */
  overlayRef: Ref<ViewInstance>;
  onTapLayer: (layer: StoryLayer) => void;
  onVideoLoad: (video: VideoInfo) => void;
}

export function StoryCanvas({
  width,
  height,
  work,
  edit,
  mode,
  brush,
  isLocked,
  liveZoom,
  overlayRef,
  onTapLayer,
  onVideoLoad,
}: Props) {
  const size = { width, height };
  const isArranging = mode === 'arrange';
  const pinch = useCanvasPinch();
  const canvasGestures = useCanvasPinchGestures(pinch, isArranging);
  const [chosenId, setChosenId] = useState<string>();
  const [drag, setDrag] = useState({ active: false, overTrash: false });

  // Interactive layers must stay apart from the pixels, so they go to a plane outside
  // `overlayRef`. Each group keeps its order from the work, but a sticker lies above the flat
  // layers and the strokes wherever it stands in the list.
  const [stickers, flatLayers] = partition(work.layers, isInteractive);
  // Looked up anew at each render, so the id of a layer that has been removed stops counting as
  // selected without any reset.
  const selectedId = work.layers.find(({ id }) => id === chosenId)?.id;
  // A pinch falls back to the photo when no layer claims it. A video and a locked photo can't be
  // moved, so there is nothing to fall back on.
  const releaseTo = isVideoWork(work) || isLocked ? undefined : PHOTO_TARGET;
  const caption = work.caption.trim();
  const clearSelection = () => setChosenId(undefined);

  const { activeId, heldId } = pinch;
  const restingId = selectedId ?? releaseTo ?? '';
  // Brings the pinch target in line when the selection or the lock changes: a selected layer comes
  // first, then the photo.
  useEffect(() => activeId.set(restingId), [activeId, restingId]);

  const tapBase = useTapGesture({
    // A touch on the base gives the pinch back to the resting target, but not while something is
    // held. Otherwise the second finger of a pinch, landing beside a small layer, would take the
    // pinch away from that layer.
    onBegin: () => {
      'worklet';
      if (!heldId.get()) activeId.set(restingId);
    },
    onActivate: () => {
      'worklet';
      // The selection is React state, which can't be set from a worklet on the UI thread.
      scheduleOnRN(clearSelection);
    },
  });

  // Both planes draw through this function, so stickers and flat layers are selected, dragged and
  // deleted alike. `unit` is the number of points to one design unit: 1 on a canvas as wide as
  // `DESIGN_W`, 0.5 on one half as wide.
  const renderLayer = (layer: StoryLayer) => (
    <TransformLayer
      key={layer.id}
      {...size}
      item={layer}
      unit={width / DESIGN_W}
      disabled={!isArranging}
      selected={layer.id === selectedId}
      pinch={pinch}
      canvasGestures={canvasGestures}
      releaseTo={releaseTo}
      onSelect={setChosenId}
      onChange={edit.replaceLayer}
      onDelete={edit.removeLayer}
      onTap={onTapLayer}
      onDragState={(active, overTrash) => setDrag({ active, overTrash })}
    >
      <LayerView layer={layer} />
    </TransformLayer>
  );

  // The pinch gesture wraps the whole canvas, so its two fingers may land on different items.
  return (
    <GestureDetector gesture={canvasGestures.gesture}>
      <View
        testID="story-canvas"
        collapsable={false}
        style={[styles.canvas, { backgroundColor: mediaColor(work.background) }]}
      >
        {isVideoWork(work) ? (
          <BaseVideo
            uri={work.media.path}
            muted={mutesOriginal(work.music)}
            onLoad={onVideoLoad}
            tap={tapBase}
          />
        ) : (
          <BasePhoto
            {...size}
            uri={work.media.path}
            base={work.base}
            zoom={liveZoom}
            isMovable={isArranging && !isLocked}
            pinch={pinch}
            canvasGestures={canvasGestures}
            onChange={(base) => edit.set({ base })}
            tap={tapBase}
          />
        )}
        <View ref={overlayRef} collapsable={false} style={styles.plane}>
          {flatLayers.map(renderLayer)}
          <DrawLayer
            {...size}
            {...brush}
            strokes={work.strokes}
            active={mode === 'draw'}
            onChange={(strokes) => edit.set({ strokes })}
          />
        </View>
        <View style={[styles.plane, mode === 'capture' && styles.invisible]}>
          {stickers.map(renderLayer)}
        </View>
        {isArranging && caption ? <StoryCaption text={caption} height={height} /> : null}
        {drag.active && <Bin canvasHeight={height} isTarget={drag.overTrash} />}
      </View>
    </GestureDetector>
  );
}

/**
 * The planes cover the whole canvas. With `box-none` they take no touches themselves, so one
 * between the layers reaches the photo or video below.
 */
const styles = StyleSheet.create({
  canvas: { flex: 1, borderRadius: 16, overflow: 'hidden' },
  plane: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' },
  invisible: { opacity: 0 },
});
