import { StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

import { cs } from './cs';

interface Props {
  label: string;
  value: string;
  strong?: boolean;
  accent?: boolean;
}

/** One line of a bill: a label and its figure, which stands below where the two have no room beside each other. */
export function Line({ label, value, strong, accent }: Props) {
  const emphasis = strong && [cs.anton, styles.strong];
  return (
    <View style={styles.row}>
      <Text style={[cs.body, styles.label, emphasis]}>{label}</Text>
      <Text style={[styles.value, emphasis, accent && styles.accent]}>{value}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    columnGap: 12,
    paddingVertical: 4,
  },
  label: { flexGrow: 1, flexShrink: 1, flexBasis: '40%', color: P.mute },
  value: {
    flexShrink: 0,
    maxWidth: '100%',
    marginStart: 'auto',
    fontFamily: fonts.Mono,
    fontSize: 13,
    color: P.ink,
  },
  strong: { fontSize: 20, lineHeight: 26 },
  accent: { color: P.redText },
});
