import type { TextProps } from 'react-native';

import { Text } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';

interface Props extends TextProps {
  size: number;
  lineHeight?: number;
}

/** Text in the display face, with a line height that does not clip its tall capitals. */
export function AntonText({ size, lineHeight, style, ...props }: Props) {
  const face = { fontFamily: fonts.Anton, fontSize: size, lineHeight: lineHeight ?? Math.round(size * 1.3) };
  return <Text {...props} style={[face, style]} />;
}
