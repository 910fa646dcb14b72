/*
 * Draws a spider in the theme's ink. The legs go first, so that the head and body cover the ends
 * where they join.
 */
import Svg, { Circle, Ellipse, G, Path } from 'react-native-svg';

import { HALLOWEEN_ORANGE } from '@/config/season/season';
import { P } from '@/ui/theme/P';

/**
 * The right legs reuse this path through a transform that turns x into 48 - x: a foot at 4 lands
 * at 44.
 */
const LEFT_LEGS = 'M19 17L11 7L4 12M17 22L8 16L1 22M16 28L7 28L2 36M17 33L10 37L7 43';

export function SpiderGlyph({ size }: { size: number }) {
  return (
    <Svg width={size} height={(size * 44) / 48} viewBox="0 0 48 44">
      <G stroke={P.ink} strokeWidth={1.6} strokeLinecap="round" strokeLinejoin="round" fill="none">
        <Path d={LEFT_LEGS} />
        <Path d={LEFT_LEGS} transform="translate(48 0) scale(-1 1)" />
      </G>
      <Ellipse cx={24} cy={28} rx={11} ry={13} fill={P.ink} />
      <Ellipse cx={24} cy={15} rx={7} ry={6} fill={P.ink} />
      <Circle cx={21.5} cy={14} r={1.2} fill={P.bg} />
      <Circle cx={26.5} cy={14} r={1.2} fill={P.bg} />
      <Circle cx={24} cy={26} r={2.2} fill={HALLOWEEN_ORANGE} />
      <Circle cx={24} cy={31} r={1.5} fill={HALLOWEEN_ORANGE} />
    </Svg>
  );
}
