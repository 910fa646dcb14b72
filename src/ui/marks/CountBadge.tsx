import type { StyleProp, ViewStyle } from 'react-native';

import { StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

interface Props {
  count: number;
  /** A higher count shows as this one and a plus. */
  max?: number;
  style?: StyleProp<ViewStyle>;
}

/** The red count of unread things. Draws nothing for none. */
export function CountBadge({ count, max = 99, style }: Props) {
  if (count <= 0) return null;
  return (
    <View style={[styles.badge, style]}>
      <Text allowFontScaling={false} style={styles.count}>
        {count > max ? `${max}+` : count}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  badge: {
    minWidth: 18,
    height: 18,
    paddingHorizontal: 5,
    borderRadius: 9,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: P.red,
  },
  count: { fontFamily: fonts.InterBold, fontSize: 10, color: P.onRed },
});
