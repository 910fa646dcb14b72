import { StyleSheet, Text } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';
import { t } from '@/ui/theme/t';

import { Touchable, type TouchableProps } from './Touchable';

interface Props extends Omit<TouchableProps, 'children'> {
  title: string;
  color?: string;
}

/** A quiet action in words, such as "View all". */
export function TextButton({ title, color = P.redText, style, ...props }: Props) {
  return (
    <Touchable {...props} style={[styles.button, props.disabled && styles.disabled, style]}>
      <Text style={[styles.title, { color }]}>{title}</Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  button: {
    minHeight: t.tap.minTarget,
    minWidth: t.tap.minTarget,
    alignItems: 'center',
    justifyContent: 'center',
  },
  disabled: { opacity: 0.4 },
  title: { fontFamily: fonts.PoppinsSemiBold, fontSize: 14 },
});
