/*
 * Draws a section's title as small muted text on a padded band, with the heading role so that
 * screen readers can present it as one.
 */
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

/** The band that heads a section of notifications. */
export function CommonTitle({ title }: { title: string }) {
  return (
    <View style={styles.band}>
      <Typography role="heading" variant="eyebrow" color="mute">
        {title}
      </Typography>
    </View>
  );
}

const styles = StyleSheet.create({
  band: { paddingHorizontal: 16, paddingTop: 16, paddingBottom: 8, backgroundColor: P.bg },
});
