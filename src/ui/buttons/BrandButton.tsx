/*
 * Turns a variant and a size into the `look` that ButtonBase draws. The colours come from the
 * table of variants, except that the primary one takes those of the season where there are any.
 * Behaviour such as loading and disabling is left to ButtonBase.
 */
import { usePrimaryButtonColors } from '@/config/season/usePrimaryButtonColors';
import { StyleSheet } from '@/ui/primitives';
import { brand } from '@/ui/theme/brand';
import { P } from '@/ui/theme/P';

import { ButtonBase, type ButtonProps } from './ButtonBase';

const VARIANTS = {
  primary: { fill: P.red, ink: P.onRed },
  secondary: { fill: P.yellow, ink: P.onYellow },
  ghost: { fill: P.surface, ink: P.ink },
  danger: { fill: P.surface, ink: P.danger },
};

interface Props extends ButtonProps {
  variant?: keyof typeof VARIANTS;
  /** The size for a row or a card, such as "Follow". */
  small?: boolean;
}

export function BrandButton({ variant = 'primary', small, ...props }: Props) {
  // Asked for every variant, since a hook may not be called conditionally; the next line drops the
  // answer for all but the primary one.
  const seasonal = usePrimaryButtonColors();
  const skin = variant === 'primary' ? seasonal : null;
  const fill = skin?.bg ?? VARIANTS[variant].fill;
  // At the small size a frame would crowd a coloured fill.
  const frame = small && fill !== P.surface ? fill : P.edge;

  // `hitSlop` stands before the spread, so a caller can replace it, and `look` after it. The small
  // button is at least 36 high, and 4 on either side bring its touch area to 44.
  return (
    <ButtonBase
      hitSlop={small ? 4 : undefined}
      {...props}
      look={{
        box: [brand.button, small ? styles.small : styles.regular],
        text: [brand.buttonText, small && styles.smallTitle],
        paint: {
          box: { backgroundColor: fill, borderColor: skin?.border ?? frame },
          ink: skin?.text ?? VARIANTS[variant].ink,
        },
        iconSize: small ? 15 : 18,
      }}
    />
  );
}

const styles = StyleSheet.create({
  regular: { minHeight: 54 },
  small: {
    minHeight: 36,
    minWidth: 72,
    gap: 6,
    paddingVertical: 4,
    paddingHorizontal: 14,
    borderWidth: 2,
    borderRadius: 999,
    boxShadow: [],
  },
  smallTitle: { fontSize: 14, lineHeight: 20 },
});
