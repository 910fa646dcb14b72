import type { ReactNode } from 'react';

import { StyleSheet, View } from '@/ui/primitives';

import { DESIGN_W } from './canvas';

/** The box that a layer's view is laid out in. */
export const LAYER_BOX = { maxWidth: DESIGN_W, alignItems: 'center' } as const;

/** Moves a layer that lies in the middle of its stage to its place. `unit` is the size of one design unit. */
export function layerTransform(
  offsetX: number,
  offsetY: number,
  scale: number,
  rotation: number,
  unit: number,
) {
  'worklet';
  return [
    { translateX: offsetX },
    { translateY: offsetY },
    { scale: (scale || 1) * unit },
    { rotate: `${rotation}rad` },
  ];
}

interface Props {
  /** Of the media rectangle, which the stage covers. */
  width: number;
  children: ReactNode;
}

/** Centres one layer over the media, so that it can be placed by a transform without being measured. */
export function LayerStage({ width, children }: Props) {
  // Words must wrap alike on every screen, so a narrow canvas still offers the whole design width.
  const overhang = Math.min(0, (width - DESIGN_W) / 2);
  return <View style={[styles.stage, { start: overhang, end: overhang }]}>{children}</View>;
}

const styles = StyleSheet.create({
  stage: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    alignItems: 'center',
    justifyContent: 'center',
    pointerEvents: 'box-none',
  },
});
