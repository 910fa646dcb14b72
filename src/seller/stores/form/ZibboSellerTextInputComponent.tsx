/*
 * Wraps a text input in a labelled frame and prints the used length beside it, while the text
 * itself stays with the parent.
 */
import { FieldFrame, type FieldFrameProps } from '@/ui/inputs/FieldFrame';
import { StyleSheet, Text, TextInput, type TextInputProps, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';
import { hp } from '@/ui/theme/scaling';

/**
 * `style` is left out because the component sets it. `value` and `maxLength` are left out only to
 * come back below as required, since the counter needs both.
 */
interface Props extends Omit<TextInputProps, 'style' | 'value' | 'maxLength'>, FieldFrameProps {
  maxLength: number;
  value: string;
}

/** A field of a seller's form that shows how much of it is used. */
export function ZibboSellerTextInputComponent({
  label,
  required,
  field,
  maxLength,
  value,
  multiline,
  textAlignVertical = 'center',
  ...input
}: Props) {
  // Props written after the spread win over the caller's, while the label stands before it and can
  // be replaced. The counter goes by string length: 'abc' with a limit of 50 reads 3/50.
  return (
    <FieldFrame {...{ label, required, field }}>
      <View style={[styles.box, { minHeight: hp(multiline ? 12 : 6) }]}>
        <TextInput
          accessibilityLabel={label}
          {...input}
          multiline={multiline}
          maxLength={maxLength}
          value={value}
          style={[styles.input, { textAlignVertical }]}
        />
        <Text style={styles.counter}>{`${value.length}/${maxLength}`}</Text>
      </View>
    </FieldFrame>
  );
}

const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    paddingHorizontal: 14,
    borderWidth: 1,
    borderColor: P.line,
    borderRadius: 14,
    backgroundColor: P.surface,
  },
  input: {
    flex: 1,
    alignSelf: 'stretch',
    paddingVertical: 10,
    fontFamily: fonts.InterRegular,
    fontSize: 15,
    color: P.ink,
  },
  counter: { fontFamily: fonts.Mono, fontSize: 11, color: P.mute },
});
