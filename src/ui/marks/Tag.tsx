import type { StyleProp, ViewStyle } from 'react-native';

import { Icon, toGlyph, type IconSource } from '@/ui/icons/Icon';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { labelFit } from '@/ui/text/labelFit';
import { fonts } from '@/ui/theme/fonts';
import { TONES, type Tone } from '@/ui/theme/tones';

interface Props {
  label: string;
  tone?: Tone;
  icon?: IconSource;
  style?: StyleProp<ViewStyle>;
}

/** A small status pill, such as the state of an order. */
export function Tag({ label, tone = 'neutral', icon, style }: Props) {
  const { fill, ink } = TONES[tone];
  return (
    <View style={[styles.line, style]}>
      <View style={[styles.tag, { backgroundColor: fill }]}>
        {icon && <Icon {...toGlyph(icon)} size={12} color={ink} />}
        <Text numberOfLines={labelFit(label).numberOfLines} style={[styles.label, { color: ink }]}>
          {label}
        </Text>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  // Keeps the pill as wide as its label in a column, and centred in a row.
  line: { flexDirection: 'row' },
  tag: {
    flexDirection: 'row',
    alignItems: 'center',
    flexShrink: 1,
    gap: 4,
    paddingHorizontal: 10,
    paddingVertical: 4,
    borderRadius: 999,
  },
  label: { fontFamily: fonts.PoppinsSemiBold, fontSize: 11, lineHeight: 16 },
});
