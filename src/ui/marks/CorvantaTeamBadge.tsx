/*
 * Layers a white disc over a faint black one, set slightly right and down as its shadow, with the
 * glyph on top.
 */
import Svg, { Circle } from 'react-native-svg';

import { ZGlyph } from './ZGlyph';

export function CorvantaTeamBadge({ size = 16 }: { size?: number }) {
  return (
    <Svg role="img" accessibilityLabel="Zwiiip team" width={size} height={size} viewBox="0 0 1024 1024">
      <Circle cx={535} cy={548} r={470} fill="#000000" opacity={0.28} />
      <Circle cx={512} cy={512} r={470} fill="#FFFFFF" />
      <ZGlyph />
    </Svg>
  );
}
