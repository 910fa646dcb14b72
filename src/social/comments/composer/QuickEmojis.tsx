/*
 * Draws a sideways scrolling row of emojis and passes the tapped one to `onPick`, leaving it to
 * the caller what becomes of the text.
 */
import { Touchable } from '@/ui/buttons/Touchable';
import { ScrollView, StyleSheet, Text } from '@/ui/primitives';

/**
 * Each emoji is also its React key, so none may appear twice.
 */
const EMOJIS = ['❤️', '😂', '😍', '🔥', '👏', '😮', '😢', '🙌', '💯', '🎉'];

export function QuickEmojis({ onPick }: { onPick: (emoji: string) => void }) {
  // Without `keyboardShouldPersistTaps`, the first tap with the keyboard up would only dismiss it.
  return (
    <ScrollView
      horizontal
      keyboardShouldPersistTaps="always"
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={styles.row}
    >
      {EMOJIS.map((emoji) => (
        <Touchable key={emoji} accessibilityLabel={emoji} onPress={() => onPick(emoji)} style={styles.button}>
          <Text style={styles.emoji}>{emoji}</Text>
        </Touchable>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  row: { paddingHorizontal: 8, paddingVertical: 4 },
  button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center', borderRadius: 22 },
  emoji: { fontSize: 22 },
});
