/*
 * Draws a pressable pill with a label and an optional icon, coloured by whether it is selected.
 */
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon, type IconName } from '@/ui/icons/Icon';
import { Text } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import { ui } from './ui';

interface Props {
  label: string;
  /**
   * Left out, the chip counts as not selected.
   */
  on?: boolean;
  icon?: IconName;
  disabled?: boolean;
  onPress: () => void;
}

export function Chip({ label, on = false, icon, disabled, onPress }: Props) {
  // Icon and label share it, to stand out against the yellow of a selected chip.
  const color = on ? P.onYellow : P.ink;
  return (
    <Touchable
      selected={on}
      disabled={disabled}
      hitSlop={4}
      onPress={onPress}
      style={[ui.chip, on && ui.chipOn, disabled && { opacity: 0.4 }]}
    >
      {icon && <Icon name={icon} size={14} color={color} />}
      <Text style={[ui.chipText, { color }]}>{label}</Text>
    </Touchable>
  );
}
