import type { ComponentProps, ReactNode } from 'react';

import { Icon, toGlyph, type IconSource } from '@/ui/icons/Icon';
import { BrandSwitch } from '@/ui/inputs/BrandSwitch';
import { StyleSheet, View } from '@/ui/primitives';
import { brand } from '@/ui/theme/brand';
import { P } from '@/ui/theme/P';

import { ListRow } from './ListRow';

const PRIDE_DISC_ALPHA = '26';

export interface BrandRowProps {
  label: string;
  icon?: IconSource;
  iconNode?: ReactNode;
  sub?: string;
  /** The current choice, shown before the chevron. */
  value?: string;
  onPress?: () => void;
  /** Drawn in place of the chevron or the lock. */
  right?: ReactNode;
  /** A switch at the end. It is a target of its own, so the row may also have `onPress`. */
  toggle?: ComponentProps<typeof BrandSwitch>;
  danger?: boolean;
  locked?: boolean;
  /** Set by `BrandSection` in the pink theme. */
  prideColor?: string;
}

/** A settings row. */
export function BrandRow({
  label,
  icon,
  iconNode,
  sub,
  value,
  onPress,
  right,
  toggle,
  danger,
  locked,
  prideColor,
}: BrandRowProps) {
  const tint = danger ? undefined : prideColor;
  const glyph =
    iconNode ?? (icon && <Icon {...toGlyph(icon)} size={tint ? 19 : 22} color={danger ? P.redText : tint} />);
  const disc = tint ? [brand.iconPride, styles.disc, { backgroundColor: tint + PRIDE_DISC_ALPHA }] : null;

  return (
    <ListRow
      title={label}
      subtitle={sub}
      value={value}
      accessibilityLabel={value ? `${label}, ${value}` : label}
      titleStyle={[brand.label, danger && styles.danger]}
      leading={glyph ? <View style={[brand.iconPlain, disc]}>{glyph}</View> : null}
      trailing={right ?? (locked && <Icon name="lock" size={18} color={P.mute} />)}
      chevron={Boolean(onPress) && !right && !toggle && !locked}
      action={toggle && <BrandSwitch {...toggle} />}
      titleLines={4}
      subtitleLines={4}
      selected={onPress && toggle?.value}
      disabled={locked}
      onPress={onPress}
    />
  );
}

const styles = StyleSheet.create({
  // Keeps a tinted row as high as its plain neighbours.
  disc: { marginVertical: -3 },
  danger: { color: P.redText },
});
