/*
 * Paints the four quarters of a square and clips them to the letter's outline. It brings no `Svg`
 * of its own, so it must be drawn inside one.
 */
import { useId } from 'react';
import { ClipPath, Defs, G, Path, Rect } from 'react-native-svg';

const CENTER = 512;
const LETTER = 'M313 225.5H711V325L463 683H719V798.5H305V699L553 341H313Z';

/** The four-colour letter, for a drawing of 1024 by 1024. Its areas reach `overlap` units past the centre lines. */
export function ZGlyph({ overlap = 0 }: { overlap?: number }) {
  // Each glyph needs its own id, or two on a screen could share a clip path.
  const clipId = `letter${useId().replace(/\W/g, '')}`;
  // An overlap of 12 gives 524 and 500, so neighbours share a strip from 500 to 524.
  const side = CENTER + overlap;
  const far = CENTER - overlap;
  return (
    <>
      <Defs>
        <ClipPath id={clipId}>
          <Path d={LETTER} />
        </ClipPath>
      </Defs>
      <G clipPath={`url(#${clipId})`}>
        <Rect width={side} height={side} fill="#34A853" />
        <Rect x={far} width={side} height={side} fill="#4285F4" />
        <Rect x={far} y={far} width={side} height={side} fill="#EA4335" />
        <Rect y={far} width={side} height={side} fill="#FBBC05" />
      </G>
    </>
  );
}
