/*
 * Draws a text label inside a Touchable and passes all remaining props on to it, so presses,
 * dimming and accessibility are handled there. The caller's `style` comes last in the list and can
 * therefore override the minimum touch size as well as the fade of a disabled button.
 */
import { StyleSheet, Text } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';
import { MIN_TARGET } from '@/ui/theme/sizes';

import { Touchable, type TouchableProps } from './Touchable';

interface Props extends Omit<TouchableProps, 'children'> {
  title: string;
  color?: string;
  underlined?: boolean;
}

/** A quiet action in words, such as "View all". */
export function TextButton({ title, color = P.redText, underlined, style, ...props }: Props) {
  return (
    <Touchable {...props} style={[styles.button, props.disabled && styles.disabled, style]}>
      <Text style={[styles.title, underlined && styles.underlined, { color }]}>{title}</Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    minHeight: MIN_TARGET,
    minWidth: MIN_TARGET,
    alignItems: 'center',
    justifyContent: 'center',
  },
  underlined: { textDecorationLine: 'underline' },
  disabled: { opacity: 0.4 },
  title: { fontFamily: fonts.PoppinsSemiBold, fontSize: 14 },
});
