/*
 * Offers the ink colours as a row of dots and reports the one tapped. It keeps no choice of its
 * own, so the mark moves only when the caller passes a new `value`.
 */
import Svg, { Circle } from 'react-native-svg';

import { usePack } from '@/i18n/usePack';
import { editorStrings } from '@/media/editor/editorStrings';
import { Touchable } from '@/ui/buttons/Touchable';
import { ChipRow } from '@/ui/list/ChipRow';
import { P } from '@/ui/theme/P';

import { INK_COLORS } from './OverlayItem';

/**
 * Leads from a colour to the key of its spoken name. The keys must match `INK_COLORS` to the
 * letter, capitals included.
 */
const COLOR_NAMES = {
  '#FFFFFF': 'white',
  '#000000': 'black',
  '#2196F3': 'blue',
  '#4CAF50': 'green',
  '#FFEB3B': 'yellow',
  '#FF9800': 'orange',
  '#F50057': 'red',
  '#E91E63': 'pink',
  '#9C27B0': 'purple',
} as const;

export function ColorDots({ value, onChange }: { value: string; onChange: (color: string) => void }) {
  const strings = usePack(editorStrings);
  // The chosen dot fills its 32-point box exactly: radius 14 plus half of the stroke of 4 makes
  // 16. The others reach 11 + 1 = 12.
  return (
    <ChipRow>
      {INK_COLORS.map((color) => (
        <Touchable
          key={color}
          accessibilityLabel={strings[COLOR_NAMES[color]]}
          selected={color === value}
          hitSlop={6}
          onPress={() => onChange(color)}
        >
          <Svg width={32} height={32}>
            <Circle
              cx={16}
              cy={16}
              r={color === value ? 14 : 11}
              fill={color}
              stroke={P.white}
              strokeWidth={color === value ? 4 : 2}
            />
          </Svg>
        </Touchable>
      ))}
    </ChipRow>
  );
}
