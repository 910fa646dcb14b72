/*
 * Draws one pressable row with an optional icon and a label, and doubles as a button or a radio
 * choice depending on whether `selected` was passed. It holds no state, so the caller moves the
 * mark.
 */
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon, type IconName } from '@/ui/icons/Icon';
import { Text, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import { sb } from './sb';

interface Props {
  label: string;
  onPress?: () => void;
  /** Without it the row has no radio mark. */
  selected?: boolean;
  icon?: IconName;
  danger?: boolean;
}

/** A row of a `SellerSheet`. */
export function SellerOption({ label, onPress, selected, icon, danger }: Props) {
  // `false` still counts as a choice: it gives an empty ring, while `undefined` gives a plain
  // button.
  const isChoice = selected !== undefined;
  const color = danger ? P.redText : P.ink;
  return (
    <Touchable
      role={isChoice ? 'radio' : 'button'}
      aria-checked={selected}
      onPress={() => onPress?.()}
      style={sb.option}
    >
      {icon && <Icon name={icon} size={20} color={color} />}
      <Text style={[sb.optionText, { color }]}>{label}</Text>
      {isChoice && (
        <View style={[sb.radio, selected && sb.radioOn]}>{selected && <View style={sb.radioDot} />}</View>
      )}
    </Touchable>
  );
}
