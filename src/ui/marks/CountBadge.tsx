import type { StyleProp, ViewStyle } from 'react-native';

import { StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

const MAX_SHOWN = 99;

/** The red count of unread things. Draws nothing for none. */
export function CountBadge({ count, style }: { count: number; style?: StyleProp<ViewStyle> }) {
  if (count <= 0) return null;
  return (
    <View style={[styles.badge, style]}>
      <Text allowFontScaling={false} style={styles.count}>
        {count > MAX_SHOWN ? `${MAX_SHOWN}+` : count}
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
