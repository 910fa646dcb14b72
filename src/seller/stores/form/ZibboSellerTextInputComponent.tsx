import type { StyleProp, ViewStyle } from 'react-native';

import { StyleSheet, Text, TextInput, type TextInputProps, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';
import { hp } from '@/ui/theme/scaling';

import { formStyles } from './formStyles';

interface Props extends Omit<TextInputProps, 'style' | 'value' | 'maxLength'> {
  textLegendLabel?: string;
  inputPlaceholder?: string;
  maxLength: number;
  value: string;
  /** Shows the length beside the limit, in place of what is left. */
  showCharCounter?: boolean;
  isEditable?: boolean;
  modifier?: StyleProp<ViewStyle>;
}

export function ZibboSellerTextInputComponent({
  textLegendLabel,
  inputPlaceholder,
  maxLength,
  value,
  showCharCounter,
  isEditable = true,
  modifier,
  multiline,
  textAlignVertical = 'center',
  ...input
}: Props) {
  return (
    <View style={modifier}>
      {textLegendLabel ? <Text style={formStyles.legend}>{textLegendLabel}</Text> : null}
      <View style={[styles.box, { minHeight: hp(multiline ? 12 : 6) }]}>
        <TextInput
          accessibilityLabel={textLegendLabel ?? inputPlaceholder}
          {...input}
          multiline={multiline}
          maxLength={maxLength}
          value={value}
          editable={isEditable}
          placeholder={inputPlaceholder}
          style={[styles.input, { textAlignVertical }]}
        />
        <Text style={styles.counter}>
          {showCharCounter ? `${value.length}/${maxLength}` : maxLength - value.length}
        </Text>
      </View>
    </View>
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
