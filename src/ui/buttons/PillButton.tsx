import type { StyleProp, ViewStyle } from 'react-native';

import { ActivityIndicator, Pressable, StyleSheet, Text } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { t } from '@/ui/theme/t';

export interface PillButtonProps {
  label: string;
  onPress?: () => void;
  loading?: boolean;
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
}

interface Look {
  box: ViewStyle;
  ink: string;
}

/** The shape that `BrandPrimaryButton` and `BrandOutlineButton` share. */
export function PillButton({
  label,
  onPress,
  loading,
  disabled,
  style,
  atRest,
  whenPressed,
}: PillButtonProps & { atRest: Look; whenPressed: Look }) {
  const isInactive = Boolean(disabled || loading);
  const look = (pressed: boolean) => (pressed ? whenPressed : atRest);

  return (
    <Pressable
      accessibilityLabel={label}
      aria-busy={loading}
      disabled={isInactive}
      onPress={() => onPress?.()}
      style={({ pressed }) => [styles.pill, look(pressed).box, isInactive && styles.inactive, style]}
    >
      {({ pressed }) =>
        loading ? (
          <ActivityIndicator aria-hidden color={atRest.ink} />
        ) : (
          <Text numberOfLines={1} style={[styles.label, { color: look(pressed).ink }]}>
            {label}
          </Text>
        )
      }
    </Pressable>
  );
}

const styles = StyleSheet.create({
  pill: {
    height: 52,
    marginBottom: 12,
    paddingHorizontal: 16,
    borderWidth: 2,
    borderRadius: t.radius.pill,
    alignItems: 'center',
    justifyContent: 'center',
    alignSelf: 'stretch',
  },
  inactive: { opacity: 0.5 },
  label: {
    fontFamily: fonts.Anton,
    fontSize: 16,
    lineHeight: 21,
    letterSpacing: 1,
    textTransform: 'uppercase',
  },
});
