/*
 * Draws the newest 28 sound levels as a row of thin bars, the latest at the end.
 */
import { clamp, range } from 'es-toolkit';

import { StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

/** Places counted back from the newest level. */
const BARS = range(-28, 0);

/**
 * A level of 0.5 gives a height of 4 + 20 * 0.5 = 14. With 3 levels, the first 25 bars have none
 * and stay at 4.
 */
export function VoiceLevels({ levels }: { levels: readonly number[] }) {
  return (
    <View style={styles.levels}>
      {BARS.map((place) => (
        <View key={place} style={[styles.level, { height: 4 + 20 * clamp(levels.at(place) ?? 0, 0, 1) }]} />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  levels: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    overflow: 'hidden',
  },
  level: { width: 2, borderRadius: 1, backgroundColor: P.redText },
});
