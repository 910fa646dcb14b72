import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

interface Props {
  label: string;
  value: string;
  color?: 'success';
}

/** A figure under its label. Several in a row share the width equally. */
export function Figure({ label, value, color }: Props) {
  return (
    <View style={styles.figure}>
      <Typography variant="caption">{label}</Typography>
      <Typography variant="heading" color={color}>
        {value}
      </Typography>
    </View>
  );
}

const styles = StyleSheet.create({
  figure: { flex: 1 },
});
