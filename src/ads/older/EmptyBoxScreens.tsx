/*
 * Provides two screens that each show a centred name on a plain dark page.
 */
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

/** A place that has only its name so far. */
const EmptyBox = ({ name }: { name: string }) => (
  <View style={styles.page}>
    <Typography role="heading" style={styles.name}>
      {name}
    </Typography>
  </View>
);

/**
 * These names are literals, not pack entries, so they read the same in each language. AdPlacement
 * lists both as possible screens.
 */
export const CoreAdvBoxScreen = () => <EmptyBox name="CoreAdvBoxScreen" />;
export const TextAdvBoxScreen = () => <EmptyBox name="TextAdvBoxScreen" />;

const styles = StyleSheet.create({
  page: { flex: 1, alignItems: 'center', justifyContent: 'center', backgroundColor: '#2c3e50' },
  name: { color: P.white },
});
