/*
 * Stacks the filtered picture, the strokes and items, and the trash target into the editing
 * surface. What it shows comes from `editor.edit`, and finished strokes and changed or deleted
 * items go back through the editor. One pinch state is shared between the gestures on the whole
 * canvas and the overlay layer, so two fingers need not lie on the item they scale.
 */
import { Canvas } from '@shopify/react-native-skia';
import { type Ref, useState } from 'react';
import type { ViewInstance } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';

import { useCanvasPinch, useCanvasPinchGestures, useKeepActive } from '@/media/editor/canvasPinch';
import { buildLook } from '@/media/editor/looks/Look';
import { type Brush, DrawLayer } from '@/media/editor/overlays/DrawLayer';
import { type OverlayItem, TRASH_BOTTOM, TRASH_SIZE } from '@/media/editor/overlays/OverlayItem';
import { OverlayLayer } from '@/media/editor/overlays/OverlayLayer';
import { FilteredMedia } from '@/media/editor/render/FilteredMedia';
import type { Size } from '@/platform/compression';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import type { MediaEditor } from './useMediaEditor';

interface Props extends Size {
  editor: MediaEditor;
  /** The view that holds the strokes and the items, without the picture. */
  layerRef: Ref<ViewInstance>;
  /**
   * Present only while drawing; its mere presence stops the items from being pinched.
   */
  brush?: Brush;
  onEditText: (item: OverlayItem) => void;
}

export function EditorCanvas({ editor, layerRef, brush, onEditText, ...size }: Props) {
  const { params, items, strokes } = editor.edit;
  const preview = editor.pictures.data?.preview;
  // Drawing and finishing both hold the items still. Finishing also takes the brush away from
  // `DrawLayer`, so no stroke can be added while the result is made.
  const isFrozen = editor.done.busy || brush !== undefined;
  // Reported by `OverlayLayer` during a drag; the trash shows while `dragging` is set and grows
  // red once the item is over it.
  const [drag, setDrag] = useState({ dragging: false, overTrash: false });
  const pinch = useCanvasPinch();
  const gestures = useCanvasPinchGestures(pinch, !isFrozen);
  // When the active item is deleted, the last one left takes over: with a, b and c, removing b
  // makes c the target. With no items the target is empty.
  useKeepActive(
    pinch,
    items.map(({ id }) => id),
  );

  // The trash lies outside the `layerRef` view, so it is not part of what that view holds.
  // `collapsable={false}` keeps the two plain views as native ones, which the gesture detector and
  // the ref rely on. The picture is left out until its preview has loaded, while the layers above
  // it are there from the start.
  return (
    <GestureDetector gesture={gestures.gesture}>
      <View collapsable={false} style={styles.canvas}>
        {preview && (
          <Canvas style={size}>
            <FilteredMedia
              image={preview}
              w={size.width}
              h={size.height}
              look={buildLook(params)}
              grain={params.grain}
              vignette={params.vignette}
            />
          </Canvas>
        )}
        <View ref={layerRef} collapsable={false} style={StyleSheet.absoluteFill}>
          <DrawLayer
            {...size}
            strokes={strokes}
            brush={editor.done.busy ? undefined : brush}
            onStroke={(stroke) => editor.change({ strokes: [...strokes, stroke] })}
          />
          <OverlayLayer
            {...size}
            items={items}
            capturing={isFrozen}
            pinch={pinch}
            canvasGestures={gestures}
            onChange={editor.putItem}
            onEdit={onEditText}
            onDelete={editor.removeItem}
            onDragState={(dragging, overTrash) => setDrag({ dragging, overTrash })}
          />
        </View>
        {drag.dragging && (
          <View style={[styles.trash, drag.overTrash && styles.armed]}>
            <Icon name="trash-2" size={22} color={P.white} />
          </View>
        )}
      </View>
    </GestureDetector>
  );
}

/**
 * The trash takes its place and size from the constants of `OverlayItem`, so change them there and
 * not here. It ignores touches, since it lies on top of the items.
 */
const styles = StyleSheet.create({
  canvas: { flex: 1, overflow: 'hidden' },
  trash: {
    position: 'absolute',
    bottom: TRASH_BOTTOM,
    alignSelf: 'center',
    width: TRASH_SIZE,
    height: TRASH_SIZE,
    borderRadius: TRASH_SIZE / 2,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'none',
    backgroundColor: 'rgba(0,0,0,0.6)',
  },
  armed: { backgroundColor: P.red, transform: [{ scale: 1.2 }] },
});
