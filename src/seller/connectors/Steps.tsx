/*
 * Renders texts as rows, each beside a disc with its number.
 */
import { sb } from '@/seller/kit/sb';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

/** What to do outside the app, in order. */
export function Steps({ steps }: { steps: readonly string[] }) {
  // The text itself is the key, so two equal steps in one list would clash. Numbers start at 1,
  // the index at 0.
  return steps.map((step, index) => (
    <View key={step} style={styles.step}>
      <View style={styles.disc}>
        <Text style={styles.number}>{index + 1}</Text>
      </View>
      <Text style={[sb.body, styles.text]}>{step}</Text>
    </View>
  ));
}

/**
 * The radius of 11 is half the side of 22, which makes the disc round.
 */
const styles = StyleSheet.create({
  step: { flexDirection: 'row', gap: 10 },
  disc: {
    width: 22,
    height: 22,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 11,
    backgroundColor: P.inkBg,
  },
  number: { fontSize: 12, lineHeight: 16, color: P.onInkBg },
  text: { flex: 1 },
});
