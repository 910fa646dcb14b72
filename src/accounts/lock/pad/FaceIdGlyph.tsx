/*
 * Draws the Face ID symbol as three stroked paths on a 64 by 64 grid. The view box scales strokes
 * along with shapes, so at the default size of 90 a width of 2.8 comes out near 3.9.
 */
import Svg, { G, Path } from 'react-native-svg';

const BRACKETS =
  'M6 20V12A6 6 0 0 1 12 6H20 M44 6H52A6 6 0 0 1 58 12V20 M58 44V52A6 6 0 0 1 52 58H44 M20 58H12A6 6 0 0 1 6 52V44';
const EYES_AND_MOUTH = 'M22 23V29 M42 23V29 M23 43C28 47.5 36 47.5 41 43';
const NOSE = 'M33 23V35H30';

export function FaceIdGlyph({ size = 90, color = '#0B0B0B' }: { size?: number; color?: string }) {
  return (
    <Svg width={size} height={size} viewBox="0 0 64 64" role="img" accessibilityLabel="Face ID">
      <G fill="none" stroke={color} strokeWidth={2.8} strokeLinecap="round" strokeLinejoin="round">
        <Path d={BRACKETS} />
        <Path d={EYES_AND_MOUTH} />
        <Path d={NOSE} strokeWidth={2.6} />
      </G>
    </Svg>
  );
}
