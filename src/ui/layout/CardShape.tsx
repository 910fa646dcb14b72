import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import { StyleSheet, View } from '@/ui/primitives';

/** As high as a bank card of its width, or higher where large type needs the room. `style` is that of the content. */
export function CardShape({ style, children }: { style?: StyleProp<ViewStyle>; children: ReactNode }) {
  return (
    <View style={styles.row}>
      <View style={styles.least} />
      <View style={[styles.content, style]}>{children}</View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  // It takes no width, so that the content begins where it does.
  least: { width: '100%', marginEnd: '-100%', aspectRatio: 1.586 },
  content: { width: '100%', justifyContent: 'space-between' },
});
