import type { ReactNode } from 'react';
import { GestureDetector } from 'react-native-gesture-handler';
import { useAnimatedStyle } from 'react-native-reanimated';

import { PAINT } from '@/social/stories/layers/canvas';
import { LAYER_BOX, LayerStage, layerTransform } from '@/social/stories/layers/LayerStage';
import { AnimatedView, StyleSheet, View } from '@/ui/primitives';

import { useLayerGestures, type LayerGestureProps } from './useLayerGestures';

interface Props extends LayerGestureProps {
  /** The displayed size of one design unit. */
  unit: number;
  children: ReactNode;
}

/** Places one layer on the editor's canvas and lets it be dragged, tapped, pinched and thrown away. */
export function TransformLayer({ unit, children, ...props }: Props) {
  const { width, height, selected, disabled, item } = props;
  const { tx, ty, scale, rotation, gesture } = useLayerGestures(props);
  const placed = useAnimatedStyle(() => ({
    transform: layerTransform(tx.get() - width / 2, ty.get() - height / 2, scale.get(), rotation.get(), unit),
  }));

  return (
    <LayerStage width={width}>
      <GestureDetector gesture={gesture}>
        <AnimatedView
          testID={`layer-${item.kind}`}
          collapsable={false}
          style={[styles.box, disabled && styles.disabled, placed]}
        >
          {children}
          {selected && !disabled && <View style={styles.frame} />}
        </AnimatedView>
      </GestureDetector>
    </LayerStage>
  );
}

const styles = StyleSheet.create({
  box: { ...LAYER_BOX, pointerEvents: 'box-only' },
  disabled: { pointerEvents: 'none' },
  // Drawn around the layer, so that selecting it moves nothing.
  frame: { position: 'absolute', inset: -4, borderWidth: 1.5, borderRadius: 8, borderColor: PAINT.yellow },
});
