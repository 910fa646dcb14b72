/*
 * Draws a translucent dark pill with a label and an optional icon, and swaps to black on white
 * when `selected` is set.
 */
import { Icon, type IconSource, toGlyph } from '@/ui/icons/Icon';
import { StyleSheet, Text } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

import { Touchable, type TouchableProps } from './Touchable';

interface Props extends Omit<TouchableProps, 'children'> {
  label: string;
  icon?: IconSource;
  /**
   * A font family for the label, in place of the default one; it is set after the shared style and
   * so wins over it.
   */
  font?: string;
}

/** A chip for cameras and canvases, which are dark in every theme. The chosen one is inverted. */
export function MediaChip({ label, icon, font = fonts.PoppinsSemiBold, style, ...props }: Props) {
  const color = props.selected ? P.black : P.white;
  // The chip is at least 36 high, and a `hitSlop` of 4 on each side makes that 44 to the touch. A
  // caller's own `hitSlop` replaces it.
  return (
    <Touchable hitSlop={4} {...props} style={[styles.chip, props.selected && styles.selected, style]}>
      {icon && <Icon {...toGlyph(icon)} size={15} color={color} />}
      <Text numberOfLines={1} style={[styles.label, { color, fontFamily: font }]}>
        {label}
      </Text>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  chip: {
    minHeight: 36,
    minWidth: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    paddingHorizontal: 13,
    borderRadius: 18,
    backgroundColor: 'rgba(48,48,48,0.8)',
  },
  selected: { backgroundColor: P.white },
  label: { flexShrink: 1, fontSize: 13 },
});
