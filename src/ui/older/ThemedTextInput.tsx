/*
 * Frames a text input, with an optional picture before it and an optional button after it. The
 * props not named here go on to the `TextInput`, so it works as a controlled or uncontrolled field
 * just as the caller sets it up.
 */
import type { ImageStyle, StyleProp, TextStyle, ViewStyle } from 'react-native';

import { PictureSlot, type Picture } from '@/ui/images/PictureSlot';
import { StyleSheet, TextInput, View, type TextInputProps } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

import { CustomButton } from './CustomButton';

/**
 * `style` is taken out because here it means the frame; the field itself has `inputStyle`.
 */
interface Props extends Omit<TextInputProps, 'style'> {
  placeholderColor?: string;
  /**
   * Sets the height of the input, not of the frame, and wins over `inputStyle`. The frame stays at
   * 50 unless `style` changes it, and cuts off what is taller.
   */
  height?: number;
  /** The style of the frame. */
  style?: StyleProp<ViewStyle>;
  inputStyle?: StyleProp<TextStyle>;
  leftView?: Picture;
  leftViewStyle?: StyleProp<ViewStyle>;
  leftIconStyle?: StyleProp<ImageStyle>;
  rightView?: Picture;
  rightViewStyle?: StyleProp<ViewStyle>;
  rightIconStyle?: StyleProp<ImageStyle>;
  /** Names the button at the end for screen readers. */
  rightLabel?: string;
  /**
   * Without this the picture is still drawn as a button, but pressing it does nothing.
   */
  rightIconPress?: () => void;
  /** The brand look, which wins over `style` and `inputStyle`. */
  brand?: boolean;
}

/** The plain framed field with picture slots. Prefer `BrandField` or `BrandInput`. */
export function ThemedTextInput({
  placeholderColor,
  height,
  style,
  inputStyle,
  leftView,
  leftViewStyle,
  leftIconStyle,
  rightView,
  rightViewStyle,
  rightIconStyle,
  rightLabel,
  rightIconPress,
  brand,
  ...input
}: Props) {
  // The spread comes after the two defaults, so a caller's `autoCapitalize` or
  // `placeholderTextColor` replaces them.
  return (
    <View style={[styles.frame, style, brand && styles.brandFrame]}>
      {leftView && <PictureSlot picture={leftView} style={leftViewStyle} pictureStyle={leftIconStyle} />}
      <TextInput
        autoCapitalize="none"
        placeholderTextColor={placeholderColor}
        {...input}
        style={[styles.input, inputStyle, brand && styles.brandInput, height !== undefined && { height }]}
      />
      {rightView && (
        <CustomButton
          accessibilityLabel={rightLabel}
          centerView={rightView}
          centerIconStyle={rightIconStyle}
          onPress={rightIconPress}
          style={[styles.button, rightViewStyle]}
        />
      )}
    </View>
  );
}

/**
 * The button's width equals the height that `CustomButton` sets, which makes it square unless
 * `rightViewStyle` says otherwise.
 */
const styles = StyleSheet.create({
  frame: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 50,
    borderWidth: 1,
    borderColor: P.edge,
    borderRadius: 10,
    backgroundColor: P.surface,
    overflow: 'hidden',
  },
  brandFrame: { borderWidth: 2, borderColor: P.edge, borderRadius: 12, backgroundColor: P.surface },
  input: { flex: 1, height: '100%', paddingHorizontal: 10, fontSize: 15 },
  brandInput: {
    paddingHorizontal: 10,
    fontFamily: fonts.InterRegular,
    fontSize: 15,
    color: P.ink,
    backgroundColor: P.surface,
  },
  button: { width: 50 },
});
