/*
 * Draws one option of a product as a group of radio chips, with its name and the chosen value
 * above them. It holds no state: the value comes from the caller, and each press goes back through
 * onPick with the chip's label, even when that label is already chosen. How a chip looks and
 * whether it can be pressed follow from what the server says of each choice.
 */
import { usePack } from '@/i18n/usePack';
import type { PartnerOption } from '@/market/partner/client/PartnerProduct';
import { SIZE_RE } from '@/market/partner/client/sizeOption';
import { exploreStrings } from '@/market/partner/explore/exploreStrings';
import { Touchable } from '@/ui/buttons/Touchable';
import { cs } from '@/ui/checkout/cs';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

const SELECTED_FILL = '#1A73E8';

interface Props {
  option: PartnerOption;
  value: string | undefined;
  /** The member has tried to buy without choosing it. */
  missing: boolean;
  onPick: (value: string) => void;
}

export function OptionPicker({ option: { name, values, choices }, value, missing, onPick }: Props) {
  const { shopExploreChooseSize } = usePack(exploreStrings);
  // Decides on two things: size chips get a minimum width, and the hint for a missing choice
  // appears for a size alone, because its text speaks of sizes.
  const isSize = SIZE_RE.test(name);
  // Without details on the choices, each plain value counts as one that exists and is available,
  // so nothing is struck through.
  const offered =
    choices.length > 0 ? choices : values.map((label) => ({ label, exists: true, available: true }));

  return (
    <View style={styles.column}>
      <View style={styles.heading}>
        <Text style={[cs.mono, styles.name]}>{name}</Text>
        {value ? <Text style={cs.body}>{value}</Text> : null}
        {missing && isSize && <Text style={styles.missing}>{shopExploreChooseSize}</Text>}
      </View>
      <View role="radiogroup" aria-label={name} style={styles.chips}>
        {offered.map(({ label, exists, available }) => {
          const isSelected = label === value;
          // An off chip is struck through and faded: to 0.5 when it exists but is not available,
          // to 0.3 when it does not exist. It is disabled only while it is not selected, because a
          // chosen value that went off must still take a press for the member to let it go.
          const isOff = !exists || !available;
          return (
            <Touchable
              key={label}
              role="radio"
              aria-checked={isSelected}
              disabled={isOff && !isSelected}
              onPress={() => onPick(label)}
              style={[
                styles.chip,
                isSize && styles.size,
                isSelected && styles.selected,
                isOff && (exists ? styles.soldOut : styles.unknown),
              ]}
            >
              <Text style={[cs.body, isSelected && styles.selectedText, isOff && styles.struck]}>
                {label}
              </Text>
            </Touchable>
          );
        })}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  column: { gap: 8 },
  heading: { flexDirection: 'row', alignItems: 'center', flexWrap: 'wrap', gap: 8 },
  name: { textTransform: 'uppercase' },
  missing: { ...cs.name, fontSize: 13, color: P.redText },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  chip: {
    minHeight: 44,
    justifyContent: 'center',
    paddingHorizontal: 14,
    borderWidth: 1,
    borderColor: P.line,
    borderRadius: 12,
    backgroundColor: P.surface,
  },
  size: { minWidth: 48, alignItems: 'center' },
  selected: { borderColor: SELECTED_FILL, backgroundColor: SELECTED_FILL },
  selectedText: { color: P.white },
  soldOut: { opacity: 0.5 },
  unknown: { opacity: 0.3 },
  struck: { textDecorationLine: 'line-through' },
});
