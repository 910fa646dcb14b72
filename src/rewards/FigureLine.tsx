import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

/** A label, and its figure at the end of the line. */
export const FigureLine = ({ label, value }: { label: string; value: string }) => (
  <View accessible style={styles.line}>
    <Typography color="mute" style={styles.label}>
      {label}
    </Typography>
    <Typography variant="strong">{value}</Typography>
  </View>
);

const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  label: { flex: 1 },
});
