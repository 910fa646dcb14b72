/*
 * Gives the shared ButtonBase the bank's shape, font and colours. The variant picks the paint, and
 * everything else the caller passes goes through to the base.
 */
import { ButtonBase, type ButtonProps, type Paint } from '@/ui/buttons/ButtonBase';
import { StyleSheet } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';

import { B } from './B';

/**
 * `satisfies` checks each paint but keeps the three names, from which the type of `variant` is
 * taken.
 */
const VARIANTS = {
  primary: { box: { backgroundColor: B.accent }, ink: B.onAccent },
  secondary: { box: { backgroundColor: B.surface, borderWidth: 1, borderColor: B.line }, ink: B.ink },
  ghost: { box: {}, ink: B.ink },
} satisfies Record<string, Paint>;

export function BButton({
  variant = 'primary',
  style,
  ...props
}: ButtonProps & { variant?: keyof typeof VARIANTS }) {
  // Only the dimming is decided here; the base gets disabled and loading with the other props. The
  // caller's style comes last and so wins.
  const isInert = props.disabled || props.loading;
  return (
    <ButtonBase
      {...props}
      look={{
        box: styles.button,
        text: styles.title,
        paint: VARIANTS[variant],
        iconSize: 16,
        fitsTitle: true,
      }}
      style={[isInert && styles.inert, style]}
    />
  );
}

const styles = StyleSheet.create({
  button: { minHeight: 48, paddingHorizontal: 16, borderRadius: 12 },
  title: { fontFamily: fonts.PoppinsMedium, fontSize: 15 },
  inert: { opacity: 0.45 },
});
