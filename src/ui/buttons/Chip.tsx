/*
 * Draws a small pressable label with up to three extras around it: an icon, a dot of colour and a
 * trailing icon. `selected` and `disabled` come with the Touchable props; they are passed on to it
 * and also choose the styles here.
 */
import { Icon, toGlyph, type IconSource } from '@/ui/icons/Icon';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { brand } from '@/ui/theme/brand';
import { P } from '@/ui/theme/P';

import { Touchable, type TouchableProps } from './Touchable';

interface Props extends Omit<TouchableProps, 'children'> {
  label: string;
  icon?: IconSource;
  /** The colour that the label names. */
  swatch?: string;
  /** After the label: "x" on a filter that a tap removes, "chevron-down" on one that opens a choice. */
  trailingIcon?: IconSource;
}

export function Chip({ label, icon, swatch, trailingIcon, style, ...props }: Props) {
  // Shared by the label and both icons, so that they stay readable together when `selected`
  // darkens the fill. The swatch keeps its own colour.
  const color = props.selected ? P.yellow : P.ink;
  // What stands before the spread is a default that the caller may replace. `style` comes after it
  // and ends with the caller's own, which therefore adds to the chip's styles and wins over them.
  return (
    <Touchable
      hitSlop={4}
      pressedOpacity={0.8}
      {...props}
      style={[
        brand.chip,
        styles.chip,
        props.selected && styles.selected,
        props.disabled && styles.disabled,
        style,
      ]}
    >
      {icon && <Icon {...toGlyph(icon)} size={15} color={color} />}
      {swatch && <View style={[styles.swatch, { backgroundColor: swatch }]} />}
      <Text numberOfLines={2} style={[brand.chipText, styles.label, { color }]}>
        {label}
      </Text>
      {trailingIcon && <Icon {...toGlyph(trailingIcon)} size={15} color={color} />}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  chip: { maxWidth: '100%', flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 6 },
  selected: { backgroundColor: P.inkBg },
  disabled: { opacity: 0.4 },
  label: { flexShrink: 1, lineHeight: 18 },
  swatch: { width: 18, height: 18, borderWidth: 1, borderColor: P.edge, borderRadius: 9 },
});
