/*
 * Draws an icon in the middle of a filled circle, with the fill and the icon's colour chosen
 * together by tone.
 */
import { Icon, type IconSource, toGlyph } from '@/ui/icons/Icon';
import { StyleSheet, View } from '@/ui/primitives';

import { B } from './B';

const TONES = {
  soft: { fill: B.soft, ink: B.ink },
  in: { fill: B.inBg, ink: B.green },
  accent: { fill: B.accent, ink: B.onAccent },
};

interface Props {
  name: IconSource;
  tone?: keyof typeof TONES;
  size?: number;
}

/**
 * All measures follow from `size`: 40 gives a radius of 20, which makes the square a circle, and
 * an icon of 18.
 */
export function IconBubble({ name, tone = 'soft', size = 40 }: Props) {
  const { fill, ink } = TONES[tone];
  return (
    <View
      style={[styles.bubble, { width: size, height: size, borderRadius: size / 2, backgroundColor: fill }]}
    >
      <Icon {...toGlyph(name)} size={Math.round(size * 0.45)} color={ink} />
    </View>
  );
}

const styles = StyleSheet.create({ bubble: { alignItems: 'center', justifyContent: 'center' } });
