/*
 * Shows the text labels as chips and, below them, the emoji as a grid. It keeps no state: a press
 * hands the pressed text itself to the caller.
 */
import { PAINT } from '@/social/stories/layers/canvas';
import { EMOJIS, TEXT_STICKERS } from '@/social/stories/layers/textTables';
import { Touchable } from '@/ui/buttons/Touchable';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';

export interface LabelsAndEmojiProps {
  onLabel: (text: string) => void;
  onEmoji: (emoji: string) => void;
}

/**
 * The default steps in only when `labels` is left out. An empty list, as from a search without a
 * match, shows no chips. The text also serves as the key, so a list must not repeat a label.
 */
export function LabelsAndEmoji({
  labels = TEXT_STICKERS,
  onLabel,
  onEmoji,
}: LabelsAndEmojiProps & { labels?: readonly string[] }) {
  return (
    <View>
      <View style={[styles.wrap, styles.labels]}>
        {labels.map((label) => (
          <Touchable key={label} onPress={() => onLabel(label)} style={styles.chip}>
            <Text style={styles.label}>{label}</Text>
          </Touchable>
        ))}
      </View>
      <View style={styles.wrap}>
        {EMOJIS.map((emoji) => (
          <Touchable key={emoji} onPress={() => onEmoji(emoji)} style={styles.cell}>
            <Text style={styles.emoji}>{emoji}</Text>
          </Touchable>
        ))}
      </View>
    </View>
  );
}

/**
 * Six emoji fit in a row: 6 × 16.66% is 99.96%, while 16.67% would come to 100.02% and push the
 * sixth onto the next row.
 */
const styles = StyleSheet.create({
  wrap: { flexDirection: 'row', flexWrap: 'wrap' },
  labels: { gap: 8, marginBottom: 8 },
  chip: {
    height: 44,
    flexGrow: 1,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 14,
    borderRadius: 10,
    backgroundColor: PAINT.yellow,
  },
  label: { fontFamily: fonts.Anton, fontSize: 18, letterSpacing: 0.6, color: PAINT.ink },
  cell: { width: '16.66%', height: 54, alignItems: 'center', justifyContent: 'center' },
  emoji: { fontSize: 32 },
});
