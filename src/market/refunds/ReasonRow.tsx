/*
 * Draws one reason as a radio row with an icon tile and a label. It keeps no state: the parent
 * says through chosen which row is on and hears of a press through onChoose.
 */
import { withColors } from '@/market/product/withColors';
import { cs } from '@/ui/checkout/cs';
import { Icon, type IconName } from '@/ui/icons/Icon';
import { Checkbox } from '@/ui/inputs/Checkbox';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { brand } from '@/ui/theme/brand';
import { P } from '@/ui/theme/P';

interface Props {
  icon: IconName;
  label: string;
  chosen: boolean;
  onChoose: () => void;
}

/**
 * The label is used twice: unchanged for the checkbox, and through withColors for the visible
 * line, where a code such as "#1e88e5" becomes a dot.
 */
export function ReasonRow({ icon, label, chosen, onChoose }: Props) {
  return (
    <Checkbox
      radio
      label={label}
      checked={chosen}
      onChange={onChoose}
      style={[styles.row, chosen && styles.chosen]}
    >
      <View style={[brand.iconTile, chosen && styles.chosenIcon]}>
        <Icon name={icon} size={18} color={chosen ? P.onRed : P.onYellow} />
      </View>
      <Text style={[cs.body, styles.label]}>{withColors(label)}</Text>
    </Checkbox>
  );
}

const styles = StyleSheet.create({
  row: {
    gap: 12,
    padding: 12,
    borderWidth: 2,
    borderColor: P.edge,
    borderRadius: 14,
    backgroundColor: P.surface,
  },
  chosen: { backgroundColor: P.surfaceAlt },
  chosenIcon: { backgroundColor: P.red },
  label: { flex: 1 },
});
