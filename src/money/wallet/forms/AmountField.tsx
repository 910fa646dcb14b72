/*
 * Draws a framed, labelled box for typing an amount, with the unit beside the digits. It holds no
 * state: `value` comes in as text, and an edit goes back unparsed through `onChange`, so reading
 * and checking the amount is up to the caller.
 */
import { FieldFrame } from '@/ui/inputs/FieldFrame';
import { StyleSheet, TextInput, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { brand } from '@/ui/theme/brand';
import { fonts } from '@/ui/theme/fonts';

interface Props {
  label: string;
  unit: string;
  /**
   * Text and not a number, so that a half-typed amount such as "0." is not lost on the next
   * render.
   */
  value: string;
  onChange: (text: string) => void;
  editable?: boolean;
  hint?: string;
  error?: string;
}

export function AmountField({ label, unit, value, onChange, editable, hint, error }: Props) {
  return (
    <FieldFrame label={label} hint={hint} error={error} style={styles.frame}>
      <View style={[brand.input, styles.box]}>
        <TextInput
          accessibilityLabel={label}
          keyboardType="decimal-pad"
          placeholder="0.00"
          value={value}
          onChangeText={onChange}
          editable={editable}
          style={styles.input}
        />
        <Typography variant="strong" color="mute">
          {unit}
        </Typography>
      </View>
    </FieldFrame>
  );
}

const styles = StyleSheet.create({
  frame: { marginTop: 0 },
  box: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingVertical: 0 },
  input: { flex: 1, minWidth: 0, minHeight: 60, fontFamily: fonts.Anton, fontSize: 28 },
});
