/*
 * Draws a header's text button, which swaps its title for a spinner while `loading` and takes no
 * taps then.
 */
import { Touchable } from '@/ui/buttons/Touchable';
import { ActivityIndicator, StyleSheet, Text } from '@/ui/primitives';
import { brand } from '@/ui/theme/brand';
import { P } from '@/ui/theme/P';

interface Props {
  title: string;
  onPress?: () => void;
  disabled?: boolean;
  loading?: boolean;
}

export function BrandHeaderAction({ title, onPress, disabled, loading }: Props) {
  // Loading disables as well as dims, so a second tap cannot repeat the action. The accessibility
  // label keeps the title while the spinner hides the text.
  const isInactive = Boolean(disabled || loading);
  return (
    <Touchable
      accessibilityLabel={title}
      aria-busy={loading}
      disabled={isInactive}
      hitSlop={6}
      onPress={() => onPress?.()}
      style={[brand.headerAction, isInactive && styles.inactive]}
    >
      {loading ? (
        <ActivityIndicator aria-hidden color={P.onYellow} />
      ) : (
        <Text numberOfLines={1} maxFontSizeMultiplier={1.3} style={brand.headerActionText}>
          {title}
        </Text>
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  inactive: { opacity: 0.35 },
});
