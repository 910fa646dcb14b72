/*
 * Shows a message's reactions as one pressable pill, which a negative top margin pulls up over
 * whatever stands above it.
 */
import { chatTheme } from '@/chat/core/chatTheme';
import { Touchable } from '@/ui/buttons/Touchable';
import { StyleSheet, Text } from '@/ui/primitives';

import { summarizeReactions } from './bubbleRules';

export function ReactionsRow({
  reactions,
  onPress,
}: {
  /**
   * One emoji for each member id, so a member counts once.
   */
  reactions: Record<string, string>;
  onPress: () => void;
}) {
  const { emojis, count } = summarizeReactions(reactions);
  // The number appears from two members on: two equal thumbs give "👍 2", a single one just "👍".
  return (
    <Touchable hitSlop={10} onPress={onPress} style={styles.pill}>
      <Text style={styles.text}>{count > 1 ? `${emojis.join('')} ${count}` : emojis.join('')}</Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  pill: {
    marginTop: -6,
    marginHorizontal: 8,
    paddingHorizontal: 7,
    paddingVertical: 2,
    borderWidth: 1,
    borderRadius: 14,
    borderColor: chatTheme.theirsBorder,
    backgroundColor: chatTheme.sheet,
  },
  text: { fontSize: 13, color: chatTheme.text },
});
