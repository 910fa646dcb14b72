import { StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import { isColorCode } from './variantRules';

/** The line for a `Text`, with each colour that has no name drawn: "Size M" after a blue dot, and not after "#1e88e5". */
export const withColors = (line: string) =>
  line
    .split(/(#[\da-f]{6})\b/i)
    .map((part, place) =>
      isColorCode(part) ? <View key={place} style={[styles.dot, { backgroundColor: part }]} /> : part,
    );

const styles = StyleSheet.create({
  dot: { width: 12, height: 12, borderWidth: 1, borderColor: P.mute, borderRadius: 6 },
});
