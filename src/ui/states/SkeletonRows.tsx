/*
 * Stacks rows of a round picture and two lines of text. The blocks hide themselves from screen
 * readers, so the wrapper speaks for them all as one labelled progress bar.
 */
import type { StyleProp, ViewStyle } from 'react-native';

import { useStrings } from '@/i18n/useStrings';
import { StyleSheet, View } from '@/ui/primitives';

import { Skeleton } from './Skeleton';

/** The loading look of a list of `ListRow`s. */
export function SkeletonRows({ count = 6, style }: { count?: number; style?: StyleProp<ViewStyle> }) {
  const strings = useStrings();
  // Odd and even rows differ in their widths, so the lines look like text of uneven length.
  return (
    <View accessible role="progressbar" accessibilityLabel={strings.loading} style={style}>
      {Array.from({ length: count }, (_, index) => (
        <View key={index} style={styles.row}>
          <Skeleton width={44} height={44} radius={22} />
          <View style={styles.lines}>
            <Skeleton width={index % 2 ? '42%' : '58%'} />
            <Skeleton width={index % 2 ? '84%' : '70%'} height={10} />
          </View>
        </View>
      ))}
    </View>
  );
}

/**
 * The 44 high circle sets the height: with its padding a row takes 68.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 14, paddingVertical: 12 },
  lines: { flex: 1, gap: 9 },
});
