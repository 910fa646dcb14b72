/*
 * Layers the base row, the caller's `style`, the shadow and the dimming in that order, so later
 * ones win: a disabled row has opacity 0.5 whatever `style` says. The caller can still change the
 * padding and the growth.
 */
import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import { Touchable } from '@/ui/buttons/Touchable';
import { StyleSheet } from '@/ui/primitives';
import { sharedStyles } from '@/ui/theme/sharedStyles';

interface Props {
  onPress?: () => void;
  disabled?: boolean;
  isShadow?: boolean;
  style?: StyleProp<ViewStyle>;
  children?: ReactNode;
}

/** A touchable row that centres its children and fills the free space. */
export function ButtonWrapper({ onPress, disabled = false, isShadow = false, style, children }: Props) {
  // The arrow drops the press event, so `onPress` runs without arguments.
  return (
    <Touchable
      disabled={disabled}
      onPress={() => onPress?.()}
      style={[styles.row, style, isShadow && sharedStyles.buttonShadow, disabled && styles.disabled]}
    >
      {children}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  row: {
    flexGrow: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    paddingVertical: 12,
    paddingHorizontal: 16,
  },
  disabled: { opacity: 0.5 },
});
