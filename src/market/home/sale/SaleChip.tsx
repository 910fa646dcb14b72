/*
 * A small rounded button for the sale's day and category choices. It holds no state: the parent
 * says whether it is selected and reacts to the press.
 */
import { Touchable } from '@/ui/buttons/Touchable';
import { StyleSheet } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

interface Props {
  label: string;
  /** Its edge, and its fill while it is chosen. */
  tint: string;
  selected: boolean;
  onPress: () => void;
}

export function SaleChip({ label, tint, selected, onPress }: Props) {
  // The label is white until chosen, so the chip needs a dark ground. The press event is not
  // passed on to `onPress`. With a minimum height of 36 and a slop of 4 on each side, the touch
  // area is at least 44 high.
  return (
    <Touchable
      selected={selected}
      hitSlop={4}
      onPress={() => onPress()}
      style={[styles.chip, { borderColor: tint }, selected && { backgroundColor: tint }]}
    >
      <Typography variant="caption" color={selected ? 'black' : 'white'}>
        {label}
      </Typography>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  chip: { minHeight: 36, justifyContent: 'center', paddingHorizontal: 12, borderWidth: 1, borderRadius: 18 },
});
