/*
 * Places each text or emoji as its own element, moved by a gesture hook that keeps the position
 * while a finger is down. The items come from the host and go back to it as callbacks, so a
 * finished change lasts only if the host stores it.
 */
import { GestureDetector } from 'react-native-gesture-handler';

import type { CanvasGestures, CanvasPinch } from '@/media/editor/canvasPinch';
import type { Size } from '@/platform/compression';
import { AnimatedView, StyleSheet, Text, View } from '@/ui/primitives';

import { INK_COLORS, type OverlayItem, contrastOn } from './OverlayItem';
import { textShadow } from './textShadow';
import { useOverlayGestures } from './useOverlayGestures';

export interface OverlayHost extends Size {
  /** Freezes the layer while the host takes its picture. */
  capturing: boolean;
  /**
   * Shared by all the elements: a touch on an item puts its id here as the active one.
   */
  pinch: CanvasPinch;
  /**
   * An item's drag may run together with these, so it can be moved and resized at once.
   */
  canvasGestures: CanvasGestures;
  /**
   * Gets a full copy of the item with its new centre, scale and rotation.
   */
  onChange: (item: OverlayItem) => void;
  onEdit: (item: OverlayItem) => void;
  onDelete: (id: string) => void;
  /**
   * Called when a drag starts, when the item crosses the edge of the trash either way, and with
   * two falses when the drag ends.
   */
  onDragState: (dragging: boolean, overTrash: boolean) => void;
}

/** The movable texts and emoji over a picture. It reports finished gestures and changes nothing itself. */
export function OverlayLayer({ items, ...host }: OverlayHost & { items: OverlayItem[] }) {
  // `box-none` lets touches between the items through to whatever lies below, and `none` shuts out
  // the items too.
  return (
    <View style={[styles.layer, host.capturing ? styles.frozen : styles.live]}>
      {items.map((item) => (
        <OverlayElement key={item.id} item={item} host={host} />
      ))}
    </View>
  );
}

function OverlayElement({ item, host }: { item: OverlayItem; host: OverlayHost }) {
  const { gesture, placement } = useOverlayGestures(item, host);
  const { kind, text, font, color = INK_COLORS[0], background } = item;
  // An emoji never gets a box, even with `background` set. On a box the item's colour fills the
  // box and the lettering takes a contrasting one.
  const isBoxed = kind === 'text' && background;
  const lettering = { fontFamily: font, color: isBoxed ? contrastOn(color) : color };

  return (
    <GestureDetector gesture={gesture}>
      <AnimatedView style={[styles.box, placement]}>
        <View style={[styles.fill, isBoxed && { backgroundColor: color }]}>
          <Text style={kind === 'emoji' ? styles.emoji : [styles.text, lettering]}>{text}</Text>
        </View>
      </AnimatedView>
    </GestureDetector>
  );
}

/**
 * Absolute boxes in a centring layer all start from its middle without pushing one another, which
 * the offsets in `placement` rely on.
 */
const styles = StyleSheet.create({
  layer: { position: 'absolute', inset: 0, alignItems: 'center', justifyContent: 'center' },
  live: { pointerEvents: 'box-none' },
  frozen: { pointerEvents: 'none' },
  box: { position: 'absolute', maxWidth: 320 },
  fill: { paddingHorizontal: 10, paddingVertical: 4, borderRadius: 10 },
  text: { fontSize: 28, textAlign: 'center', ...textShadow },
  emoji: { fontSize: 56, textAlign: 'center' },
});
