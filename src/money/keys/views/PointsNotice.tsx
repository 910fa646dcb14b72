/*
 * Lists the given points with bullets inside a warning notice. The text of a point is also its
 * key, so no two may be the same.
 */
import { StyleSheet, Text, View } from '@/ui/primitives';
import { Notice } from '@/ui/states/Notice';

/** A warning of several points. */
export function PointsNotice({ title, points }: { title: string; points: readonly string[] }) {
  return (
    <Notice tone="warning" title={title}>
      {points.map((point) => (
        <View key={point} style={styles.point}>
          <Text aria-hidden style={styles.text}>
            •
          </Text>
          <Text style={[styles.text, styles.words]}>{point}</Text>
        </View>
      ))}
    </Notice>
  );
}

/**
 * The words take the remaining width, so wrapped lines stay clear of the bullet.
 */
const styles = StyleSheet.create({
  point: { flexDirection: 'row', alignSelf: 'stretch', gap: 6, marginTop: 2 },
  text: { fontSize: 13, lineHeight: 19 },
  words: { flex: 1 },
});
