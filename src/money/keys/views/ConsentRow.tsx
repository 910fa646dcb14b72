/*
 * Puts a switch beside the sentence that it agrees to; the caller holds the value.
 */
import { BrandSwitch } from '@/ui/inputs/BrandSwitch';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

interface Props {
  label: string;
  value: boolean;
  onValueChange: (value: boolean) => void;
}

export function ConsentRow(props: Props) {
  // The switch gets the label too, besides the text drawn next to it.
  return (
    <View style={styles.row}>
      <BrandSwitch {...props} />
      <Typography style={styles.label}>{props.label}</Typography>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: 44 },
  label: { flex: 1 },
});
