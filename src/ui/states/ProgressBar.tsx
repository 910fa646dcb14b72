/*
 * Fills a track in proportion to the progress, and gives screen readers the same rounded
 * percentage.
 */
import type { StyleProp, ViewStyle } from 'react-native';

import { StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

interface Props {
  /** From 0 to 1. */
  progress: number;
  label: string;
  color?: string;
  style?: StyleProp<ViewStyle>;
}

export function ProgressBar({ progress, label, color = P.red, style }: Props) {
  // `|| 0` makes an empty bar of NaN, as from 0 / 0, which the clamping would let through. So
  // 0.456 gives 46, 1.3 gives 100 and -0.2 gives 0.
  const percent = Math.round(Math.min(1, Math.max(0, progress || 0)) * 100);
  return (
    <View
      accessible
      role="progressbar"
      accessibilityLabel={label}
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={percent}
      style={[styles.track, style]}
    >
      <View style={[styles.fill, { width: `${percent}%`, backgroundColor: color }]} />
    </View>
  );
}

const styles = StyleSheet.create({
  track: { height: 6, borderRadius: 3, backgroundColor: P.line, overflow: 'hidden' },
  fill: { height: '100%', borderRadius: 3 },
});
