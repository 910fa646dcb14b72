import { usePrimaryButtonColors } from '@/config/season/usePrimaryButtonColors';
import { Icon, toGlyph, type IconSource } from '@/ui/icons/Icon';
import { ActivityIndicator, StyleSheet, Text } from '@/ui/primitives';
import { B, brand } from '@/ui/theme/brand';
import { P } from '@/ui/theme/P';

import { Touchable, type TouchableProps } from './Touchable';

const VARIANTS = {
  primary: { fill: B.red, ink: B.onRed },
  secondary: { fill: B.yellow, ink: B.onYellow },
  ghost: { fill: B.white, ink: B.ink },
  danger: { fill: B.white, ink: P.danger },
};

interface Props extends Omit<TouchableProps, 'children'> {
  title: string;
  variant?: keyof typeof VARIANTS;
  icon?: IconSource;
  /** The size for a row or a card, such as "Follow". */
  small?: boolean;
  loading?: boolean;
}

export function BrandButton({
  title,
  variant = 'primary',
  icon,
  small,
  loading,
  disabled,
  style,
  ...props
}: Props) {
  const seasonal = usePrimaryButtonColors();
  const skin = variant === 'primary' ? seasonal : null;
  const color = skin?.text ?? VARIANTS[variant].ink;
  const fill = skin?.bg ?? VARIANTS[variant].fill;
  // At the small size a frame would crowd a coloured fill.
  const frame = small && fill !== B.white ? fill : P.edge;
  const paint = { backgroundColor: fill, borderColor: skin?.border ?? frame };

  return (
    <Touchable
      accessibilityLabel={title}
      hitSlop={small ? 4 : undefined}
      {...props}
      aria-busy={loading}
      disabled={disabled || loading}
      pressedOpacity={0.85}
      style={[brand.button, small ? styles.small : styles.regular, paint, disabled && styles.disabled, style]}
    >
      {loading ? (
        <ActivityIndicator aria-hidden color={color} />
      ) : (
        <>
          {icon && <Icon {...toGlyph(icon)} size={small ? 15 : 18} color={color} />}
          <Text
            numberOfLines={1}
            style={[brand.buttonText, styles.title, small && styles.smallTitle, { color }]}
          >
            {title}
          </Text>
        </>
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  regular: { minHeight: 54, gap: 8 },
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
  disabled: { opacity: 0.5 },
  title: { flexShrink: 1 },
  smallTitle: { fontSize: 14, lineHeight: 20 },
});
