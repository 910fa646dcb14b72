import type { TextProps } from 'react-native';

import { Text } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { lineWithAccents } from '@/ui/theme/passes/accentStyle';

interface Props extends TextProps {
  size: number;
}

/** Text in the display face, with a line height that does not clip its tall capitals. */
export function AntonText({ size, style, ...props }: Props) {
  const face = { fontFamily: fonts.Anton, fontSize: size, lineHeight: lineWithAccents(size) };
  return <Text {...props} style={[face, style]} />;
}
