/*
 * Draws a story layer at its place over a story shown in `rect`, scaled from the design width to
 * the real one.
 */
import { DESIGN_W, type Rect } from '@/social/stories/layers/canvas';
import { LAYER_BOX, LayerStage, layerTransform } from '@/social/stories/layers/LayerStage';
import { LayerView } from '@/social/stories/layers/LayerView';
import type { LayerViewProps } from '@/social/stories/layers/StickerLive';
import { StyleSheet, View } from '@/ui/primitives';

export function PlacedSticker({ layer, live, rect: { width, height } }: LayerViewProps & { rect: Rect }) {
  // `x` and `y` are fractions with 0.5 as the centre: an `x` of 0.75 on a width of 360 moves the
  // layer 90 to the right.
  const transform = layerTransform(
    (layer.x - 0.5) * width,
    (layer.y - 0.5) * height,
    layer.scale,
    layer.rotation,
    width / DESIGN_W,
  );
  return (
    <LayerStage width={width}>
      <View style={[styles.box, { transform }]}>
        <LayerView layer={layer} live={live} />
      </View>
    </LayerStage>
  );
}

const styles = StyleSheet.create({
  box: { ...LAYER_BOX, pointerEvents: 'box-none' },
});
