/*
 * Draws a small rounded chip with an icon, a label or both. Other props go on to Touchable, so
 * selected and disabled reach it as well as setting the look here.
 */
import { Touchable, type TouchableProps } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, Text } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

interface Props extends Omit<TouchableProps, 'children' | 'style'> {
  /**
   * A chip without one needs an accessibilityLabel, as the plus chip has.
   */
  label?: string;
  icon?: 'bookmark' | 'plus';
  isRed?: boolean;
}

/**
 * Each pair holds the background and the colour of the icon and text on it.
 */
const PLAIN = { fill: P.surfaceAlt, ink: P.ink };
const ACTIVE = { fill: P.yellow, ink: P.onYellow };
const RED = { fill: P.red, ink: P.onRed };

/** Smaller than the page chips above it. */
export function FolderChip({ label, icon, isRed, ...props }: Props) {
  // Red wins over selected.
  const { fill, ink } = isRed ? RED : props.selected ? ACTIVE : PLAIN;
  // The hit slop widens the smallest chip from 32 to 32 + 6 + 6 = 44 points each way. It comes
  // before the props, so a caller can change it.
  return (
    <Touchable
      hitSlop={6}
      {...props}
      style={[
        styles.chip,
        label ? styles.labelled : null,
        props.disabled && styles.disabled,
        { backgroundColor: fill },
      ]}
    >
      {icon && <Icon name={icon} size={15} color={ink} />}
      {label ? (
        <Text numberOfLines={1} style={[styles.label, { color: ink }]}>
          {label}
        </Text>
      ) : null}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  chip: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 5,
    minWidth: 32,
    minHeight: 32,
    borderRadius: 16,
  },
  labelled: { paddingHorizontal: 13 },
  disabled: { opacity: 0.4 },
  label: { fontFamily: fonts.PoppinsMedium, fontSize: 12.5 },
});
