/*
 * Renders a section's title in small red type, with the heading role for screen readers and its
 * own spacing above and below.
 */
import { StyleSheet } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

export function SectionTitle({ title }: { title: string }) {
  return (
    <Typography role="heading" variant="eyebrow" color="redText" style={styles.title}>
      {title}
    </Typography>
  );
}

const styles = StyleSheet.create({ title: { paddingTop: 18, paddingBottom: 10 } });
