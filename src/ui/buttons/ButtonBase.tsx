import type { StyleProp, TextStyle, ViewStyle } from 'react-native';

import { Icon, toGlyph, type IconSource } from '@/ui/icons/Icon';
import { ActivityIndicator, Pressable, StyleSheet, Text } from '@/ui/primitives';

import type { TouchableProps } from './Touchable';

/** What every button with a title takes, whatever its look. */
export interface ButtonProps extends Omit<TouchableProps, 'children' | 'onPress' | 'pressedOpacity'> {
  title: string;
  icon?: IconSource;
  loading?: boolean;
  onPress?: () => void;
}

export interface Paint {
  box: ViewStyle;
  ink: string;
}

interface Look {
  box: StyleProp<ViewStyle>;
  text: StyleProp<TextStyle>;
  paint: Paint;
  /** Dims the button by default. */
  whenPressed?: Paint;
  iconSize?: number;
  /** Shrinks a long title, in place of breaking it. */
  fitsTitle?: boolean;
}

/** `BrandButton`, `BigButton` and the flat pills are this button in their own look. */
export function ButtonBase({
  title,
  icon,
  loading,
  disabled,
  onPress,
  selected,
  style,
  look: { box, text, paint, whenPressed, iconSize = 18, fitsTitle },
  ...props
}: ButtonProps & { look: Look }) {
  return (
    <Pressable
      accessibilityLabel={title}
      accessibilityState={{ selected }}
      aria-pressed={selected}
      aria-busy={loading}
      {...props}
      disabled={disabled || loading}
      onPress={() => onPress?.()}
      style={({ pressed }) => [
        styles.box,
        box,
        pressed && whenPressed ? whenPressed.box : paint.box,
        disabled && FADED,
        style,
        pressed && !whenPressed && styles.pressed,
      ]}
    >
      {({ pressed }) => {
        const ink = pressed && whenPressed ? whenPressed.ink : paint.ink;
        // A busy button keeps its size, or those that stand above one another would change places.
        const color = loading ? 'transparent' : ink;
        return (
          <>
            {icon && <Icon {...toGlyph(icon)} size={iconSize} color={color} />}
            <Text
              aria-hidden={loading}
              adjustsFontSizeToFit={fitsTitle}
              minimumFontScale={fitsTitle ? 0.7 : undefined}
              numberOfLines={fitsTitle ? 1 : 3}
              style={[text, styles.title, { color }]}
            >
              {title}
            </Text>
            {loading && <ActivityIndicator aria-hidden color={ink} style={StyleSheet.absoluteFill} />}
          </>
        );
      }}
    </Pressable>
  );
}

export const FADED = { opacity: 0.5 };

const styles = StyleSheet.create({
  // A long title breaks, in place of taking its button out of the window.
  box: { maxWidth: '100%', flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8 },
  pressed: { opacity: 0.85 },
  title: { flexShrink: 1, textAlign: 'center' },
});
