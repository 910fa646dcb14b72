/*
 * Draws the glyph alone, without a disc, its colours overlapping at the centre lines.
 */
import Svg from 'react-native-svg';

import { ZGlyph } from './ZGlyph';

export function ZwipZMark({ size = 28 }: { size?: number }) {
  return (
    <Svg role="img" accessibilityLabel="Zwiiip" width={size} height={size} viewBox="0 0 1024 1024">
      <ZGlyph overlap={12} />
    </Svg>
  );
}
