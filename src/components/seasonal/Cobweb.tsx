/*
 * Draws a cobweb in an upper corner of its parent, from path data that `cobwebPaths` computes for
 * the given size and rings.
 */
import Svg, { G, Path } from 'react-native-svg';

import { StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import { cobwebPaths } from './cobwebPaths';

const SEVEN_RINGS = [0.15, 0.27, 0.4, 0.54, 0.69, 0.85, 0.99];

interface CobwebProps {
  size: number;
  /**
   * The paths have their hub at the top left, so `topRight` flips the whole drawing with `scaleX:
   * -1`.
   */
  corner: 'topLeft' | 'topRight';
  opacity: number;
  /**
   * Fractions of `size`, inner first, since the sag of a thread grows with its place in the list.
   */
  rings?: readonly number[];
}

export function Cobweb({ size, corner, opacity, rings = SEVEN_RINGS }: CobwebProps) {
  const { spokes, threads } = cobwebPaths(size, rings);

  return (
    <View style={[styles[corner], { opacity }]}>
      <Svg width={size} height={size}>
        <G stroke={P.mode === 'dark' ? '#D8D8D8' : '#141414'} strokeLinecap="round" fill="none">
          <Path d={spokes} strokeWidth={1} />
          <Path d={threads} strokeWidth={0.9} />
        </G>
      </Svg>
    </View>
  );
}

const styles = StyleSheet.create({
  topLeft: { position: 'absolute', top: 0, left: 0 },
  topRight: { position: 'absolute', top: 0, right: 0, transform: [{ scaleX: -1 }] },
});
