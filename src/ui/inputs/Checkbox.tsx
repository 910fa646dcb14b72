/*
 * Draws a box or a round mark with its label as one pressable row, and leaves the state to the
 * parent, which gets the wanted one through `onChange`.
 */
import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { brand } from '@/ui/theme/brand';
import { P } from '@/ui/theme/P';
import { MIN_TARGET } from '@/ui/theme/sizes';

interface Props {
  label: string;
  checked: boolean;
  /**
   * Gets the state to change to, not the present one. A checkbox that is on reports false; a radio
   * reports true even when it is on already, so pressing it again cannot clear the choice.
   */
  onChange: (checked: boolean) => void;
  /** Round, for one choice among several. */
  radio?: boolean;
  disabled?: boolean;
  /** Drawn in place of the label's text. */
  children?: ReactNode;
  /** What the drawn one tells beyond the label. */
  spoken?: string;
  /**
   * Applied last, so it can override the row's layout and the faded look.
   */
  style?: StyleProp<ViewStyle>;
}

/**
 * `label` is needed even with `children`, as it still names the control for screen readers.
 */
export function Checkbox({ label, checked, onChange, radio, disabled, children, spoken, style }: Props) {
  return (
    <Touchable
      role={radio ? 'radio' : 'checkbox'}
      aria-checked={checked}
      accessibilityLabel={label}
      spoken={spoken}
      disabled={disabled}
      onPress={() => onChange(radio || !checked)}
      style={[styles.row, disabled && styles.disabled, style]}
    >
      <View style={[styles.box, radio && styles.round, checked && styles.checked]}>
        {checked && (radio ? <View style={styles.dot} /> : <Icon name="check" size={15} color={P.onRed} />)}
      </View>
      {children ?? <Text style={[brand.body, styles.label]}>{label}</Text>}
    </Touchable>
  );
}

/**
 * The round radius is half of the box's 22. Inside the 2 wide border 18 remain, so the dot of 8
 * has 5 around it.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, minHeight: MIN_TARGET },
  disabled: { opacity: 0.4 },
  box: {
    width: 22,
    height: 22,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderColor: P.placeholder,
    borderRadius: 6,
  },
  round: { borderRadius: 11 },
  checked: { borderColor: P.red, backgroundColor: P.red },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: P.onRed },
  label: { flexShrink: 1 },
});
