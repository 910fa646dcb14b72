/*
 * Fills its parent with one repeated tile: the shapes are declared once as an SVG pattern, and a
 * rectangle over the full area is painted with it by id.
 */
import { useId } from 'react';
import Svg, { Defs, Pattern, Rect } from 'react-native-svg';

import { StyleSheet } from '@/ui/primitives';

import type { Tile } from './PATTERNS';

export function TiledPattern({ tile: { width, height, shapes } }: { tile: Tile }) {
  // One screen draws many patterns, and a page's ids are shared.
  const id = useId().replace(/\W/g, '');
  return (
    <Svg width="100%" height="100%" style={[StyleSheet.absoluteFill, styles.pattern]}>
      <Defs>
        <Pattern id={id} width={width} height={height} patternUnits="userSpaceOnUse">
          {shapes}
        </Pattern>
      </Defs>
      <Rect width="100%" height="100%" fill={`url(#${id})`} />
    </Svg>
  );
}

/**
 * Touches go through to what lies beneath.
 */
const styles = StyleSheet.create({ pattern: { pointerEvents: 'none' } });
