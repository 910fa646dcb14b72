/*
 * Draws one thin bar per story to show how far playback has come. Bars before the current index
 * are full, the current one follows the shared progress value, and later ones show only their
 * track.
 */
import { range } from 'es-toolkit';
import { useAnimatedStyle, type SharedValue } from 'react-native-reanimated';

import { AnimatedView, StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import type { Playback } from './usePlayback';

export function StoryBars({ playback: { count, index, progress } }: { playback: Playback }) {
  // With four stories and index 2, bars 0 and 1 are full, bar 2 is running and bar 3 is empty.
  return (
    <View style={styles.row}>
      {range(count).map((position) => (
        <View key={position} style={styles.track}>
          {position < index && <View style={styles.fill} />}
          {position === index && <RunningFill progress={progress} />}
        </View>
      ))}
    </View>
  );
}

function RunningFill({ progress }: { progress: SharedValue<number> }) {
  // Progress runs from 0 to 1, so 0.25 gives a width of 25%. Reading the shared value inside the
  // animated style moves the bar without rendering again.
  const filled = useAnimatedStyle(() => ({ width: `${progress.get() * 100}%` }));
  return <AnimatedView style={[styles.fill, filled]} />;
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 4, paddingTop: 10, paddingHorizontal: 12, pointerEvents: 'none' },
  track: {
    flex: 1,
    overflow: 'hidden',
    borderRadius: 10,
    backgroundColor: 'rgba(117, 117, 117, 0.5)',
    height: 3,
  },
  fill: { height: '100%', borderRadius: 10, backgroundColor: P.white },
});
