/*
 * Lays an icon and an optional label on a translucent black pill. The pill is placed absolutely,
 * so it takes no room in the layout and needs its offsets from the caller.
 */
import type { StyleProp, ViewStyle } from 'react-native';

import { Icon, type IconSource, toGlyph } from '@/ui/icons/Icon';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

interface Props {
  icon: IconSource;
  label?: string;
  /** The corner that it sits in. */
  style: StyleProp<ViewStyle>;
}

/** A small mark over a thumbnail. */
export function MediaBadge({ icon, label, style }: Props) {
  // `style` comes last, so its keys win over the badge's own.
  return (
    <View style={[styles.badge, style]}>
      <Icon {...toGlyph(icon)} size={11} color={P.white} />
      {label ? <Text style={styles.label}>{label}</Text> : null}
    </View>
  );
}

/**
 * The height is a minimum, so larger text makes the pill grow.
 */
const styles = StyleSheet.create({
  badge: {
    position: 'absolute',
    minHeight: 20,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 3,
    paddingHorizontal: 6,
    borderRadius: 10,
    backgroundColor: 'rgba(0,0,0,0.6)',
  },
  label: { fontFamily: fonts.PoppinsSemiBold, fontSize: 11, color: P.white },
});
