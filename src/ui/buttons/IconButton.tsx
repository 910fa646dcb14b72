/*
 * Draws a round button that shows only a glyph, so its `label` is required and goes to the screen
 * reader. The variant gives the fill and the ink, and a count can sit in the corner. While it
 * loads, a spinner takes the place of the glyph and presses are off.
 */
import { Icon, toGlyph, type IconSource } from '@/ui/icons/Icon';
import { CountBadge } from '@/ui/marks/CountBadge';
import { ActivityIndicator, StyleSheet } from '@/ui/primitives';
import { P } from '@/ui/theme/P';
import { MIN_TARGET, PILL } from '@/ui/theme/sizes';

import { Touchable, type TouchableProps } from './Touchable';

const VARIANTS = {
  plain: { fill: 'transparent', ink: P.ink },
  soft: { fill: P.surfaceAlt, ink: P.ink },
  primary: { fill: P.red, ink: P.onRed },
  overMedia: { fill: 'rgba(0,0,0,0.45)', ink: P.white },
};

interface Props extends Omit<TouchableProps, 'children'> {
  icon: IconSource;
  /** What a screen reader says. */
  label: string;
  variant?: keyof typeof VARIANTS;
  /** The size of the glyph; the target never shrinks below 44 points. */
  size?: number;
  /**
   * Replaces the ink of the variant, for the glyph and the spinner alike; the fill stays.
   */
  color?: string;
  badge?: number;
  loading?: boolean;
}

export function IconButton({
  icon,
  label,
  variant = 'plain',
  size = 22,
  color,
  badge = 0,
  loading,
  disabled,
  style,
  ...props
}: Props) {
  const { fill, ink } = VARIANTS[variant];
  // The props are spread first, so the label, the count and the disabled state worked out here
  // win. Loading turns the button off without fading it: only `disabled` brings the 0.4 opacity.
  return (
    <Touchable
      {...props}
      accessibilityLabel={label}
      spoken={badge}
      aria-busy={loading}
      disabled={disabled || loading}
      pressedOpacity={0.55}
      style={[styles.button, { backgroundColor: fill }, disabled && styles.disabled, style]}
    >
      {loading ? (
        <ActivityIndicator aria-hidden color={color ?? ink} />
      ) : (
        <Icon {...toGlyph(icon)} size={size} color={color ?? ink} />
      )}
      <CountBadge count={badge} style={styles.badge} />
    </Touchable>
  );
}

/**
 * The minimum size belongs to the button and not to the glyph, so a small `size` or the change to
 * a spinner does not shrink the target.
 */
const styles = StyleSheet.create({
  button: {
    minWidth: MIN_TARGET,
    minHeight: MIN_TARGET,
    borderRadius: PILL,
    alignItems: 'center',
    justifyContent: 'center',
  },
  disabled: { opacity: 0.4 },
  badge: { position: 'absolute', top: 2, end: 0 },
});
