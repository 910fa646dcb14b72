/*
 * Shows a centred, muted line of text where a grid has no tiles.
 */
import { StyleSheet } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

export function EmptyGrid({ text }: { text: string }) {
  return (
    <Typography testID="empty-state" color="mute" center style={styles.text}>
      {text}
    </Typography>
  );
}

const styles = StyleSheet.create({ text: { minHeight: 200, padding: 40 } });
