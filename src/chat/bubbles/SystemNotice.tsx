/*
 * Centres a line of text in a bordered pill, at most 86% as wide as its parent.
 */
import { chatTheme } from '@/chat/core/chatTheme';
import { StyleSheet, Text, View } from '@/ui/primitives';

/** A centred line that nobody wrote: a group event, or the day. */
export function SystemNotice({ text }: { text: string }) {
  // Without this an empty text would leave a bare pill with its border and margins.
  if (!text) return null;
  return (
    <View style={styles.notice}>
      <Text style={styles.text}>{text}</Text>
    </View>
  );
}

/**
 * The background is chosen once, when the module loads, not on each render.
 */
const styles = StyleSheet.create({
  notice: {
    alignSelf: 'center',
    maxWidth: '86%',
    marginVertical: 8,
    paddingHorizontal: 12,
    paddingVertical: 4,
    borderWidth: StyleSheet.hairlineWidth,
    borderRadius: 12,
    borderColor: chatTheme.theirsBorder,
    backgroundColor: chatTheme.isDark ? chatTheme.sheet : 'rgba(245,240,232,0.95)',
  },
  text: { fontSize: 12, textAlign: 'center', color: chatTheme.text },
});
