/*
 * Fills the free space with a centred spinner and its text. The text also labels the spinner, and
 * changes to it are announced politely.
 */
import { ActivityIndicator, StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

/** A spinner over what is being waited for. */
export function Working({ text, size = 'large' }: { text: string; size?: 'small' | 'large' }) {
  return (
    <View style={styles.state}>
      <ActivityIndicator accessibilityLabel={text} size={size} />
      <Typography color="mute" center aria-live="polite">
        {text}
      </Typography>
    </View>
  );
}

/**
 * Growing needs a parent with spare height; otherwise the padding sets the size.
 */
const styles = StyleSheet.create({
  state: { flexGrow: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 24 },
});
