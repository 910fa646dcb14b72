/*
 * Draws a white glyph with its shadows on a blue rounded square, layer over layer in a square of
 * 100. The paths are computed once when the module loads, so a badge adds just its own clip id and
 * takes the gradient fills from the frame. Later shapes cover earlier ones, which is why the glyph
 * comes last.
 */
import { useId } from 'react';
import { ClipPath, Defs, G, Path, Rect } from 'react-native-svg';

import { BadgeFrame, SHADE } from './BadgeFrame';

/**
 * The same rounding as the rim's rx of 20 in 100, so that the frame's box shadow follows the drawn
 * edge.
 */
const CORNER = 0.2;
/**
 * Inset by 7 on each side, as 7 + 86 = 93, which leaves the rim visible around it.
 */
const FACE = { x: 7, y: 7, width: 86, height: 86, rx: 13 };
const LONG_SHADOW_STEP = 1.7;
const LONG_SHADOW_COPIES = 14;

/** A lower-case "in", moved to the right and down. */
const glyphAt = (x: number, y: number) =>
  [
    `M${22.8 + x} ${28 + y}a8.2 8.2 0 1 0 16.4 0a8.2 8.2 0 1 0 -16.4 0z`,
    `M${24.6 + x} ${40.5 + y}h13.2a1.6 1.6 0 0 1 1.6 1.6v34.3a1.6 1.6 0 0 1 -1.6 1.6h-13.2a1.6 1.6 0 0 1 -1.6 -1.6v-34.3a1.6 1.6 0 0 1 1.6 -1.6z`,
    `M${45 + x} ${78 + y}v-37.5h15.7v4.6c2.7 -3.5 6.6 -5.5 11.3 -5.5c9.5 0 15 6.2 15 17.4v21h-16.4v-19c0 -4.2 -1.6 -6.4 -4.6 -6.4s-4.6 2.3 -4.6 6.4v19z`,
  ].join('');

const GLYPH = glyphAt(0, 0);
const GLYPH_SHADOW = glyphAt(1.4, 1.8);
// One path, so that a list full of badges stays light.
const LONG_SHADOW = Array.from({ length: LONG_SHADOW_COPIES }, (_, place) => {
  // Runs from 1.7 for the first copy to 14 * 1.7 = 23.8 for the last; the clip cuts off what
  // passes the face.
  const shift = (place + 1) * LONG_SHADOW_STEP;
  return glyphAt(shift, shift);
}).join('');

/** The mark of an active professional profile. */
export function CorvInBadgeView({ size = 18 }: { size?: number }) {
  const inner = useId();
  return (
    <BadgeFrame size={size} corner={CORNER} gloss={0.28}>
      {({ rim, face, gloss }) => (
        <>
          <Defs>
            <ClipPath id={inner}>
              <Rect {...FACE} />
            </ClipPath>
          </Defs>
          <Rect width={100} height={100} rx={20} fill={rim} />
          <Rect {...FACE} fill={face} />
          <G clipPath={`url(#${inner})`}>
            <Path d={LONG_SHADOW} fill={SHADE} fillOpacity={0.3} />
          </G>
          <Rect {...FACE} fill={gloss} />
          <Path d={GLYPH_SHADOW} fill={SHADE} fillOpacity={0.45} />
          <Path d={GLYPH} fill="#FFFFFF" />
        </>
      )}
    </BadgeFrame>
  );
}
