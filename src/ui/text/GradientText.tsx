import type { TextProps } from 'react-native';

import { GradientFill } from '@/platform/GradientFill';
import type { GradientColors } from '@/ui/Gradient';
import { Text } from '@/ui/primitives';

export const ZWIP_GRADIENT: GradientColors = [
  '#4285F4',
  '#A142F4',
  '#EA4335',
  '#FF8A00',
  '#FBBC05',
  '#34A853',
];

/** The gradient spans the text's box: in a parent that stretches it, a short text shows only the first colours. */
export function GradientText({
  colors = ZWIP_GRADIENT,
  style,
  ...props
}: TextProps & { colors?: GradientColors }) {
  return (
    <GradientFill
      colors={colors}
      renderText={(fill, isCopy) => <Text {...props} aria-hidden={isCopy} style={[style, fill]} />}
    />
  );
}
