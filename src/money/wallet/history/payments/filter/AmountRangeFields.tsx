/*
 * Lets the member set the amount range by typing or by slider, both writing to the same two texts
 * of the draft. Typed text is cleaned and stored as it stands, while the slider gets numbers from
 * `amountRangeOf`, which fills empty ends and puts them in order.
 */
import { usePack } from '@/i18n/usePack';
import { cleanAmountInput } from '@/lib/amount';
import { payHistoryStrings } from '@/money/wallet/history/payments/payHistoryStrings';
import { BrandField } from '@/ui/inputs/BrandField';
import { StyleSheet, View } from '@/ui/primitives';

import { AmountSlider } from './AmountSlider';
import { amountRangeOf, type FilterDraft, isUnreadable } from './FilterDraft';

// Placeholders, so that they narrow nothing until the member sets an amount.
const ENDS = [
  { end: 'from', label: 'lowestAmount', example: '10' },
  { end: 'to', label: 'highestAmount', example: '1000' },
] as const;

interface Props {
  draft: FilterDraft;
  /**
   * Carries only the fields that changed, so the owner has to merge it into the draft.
   */
  onChange: (change: Partial<FilterDraft>) => void;
}

export function AmountRangeFields({ draft, onChange }: Props) {
  const strings = usePack(payHistoryStrings);
  // A slider move writes both ends. From a blank draft, moving the low thumb to 25 stores "25" and
  // "1000000".
  return (
    <View>
      <View style={styles.pair}>
        {ENDS.map(({ end, label, example }) => (
          <BrandField
            key={end}
            label={strings[label]}
            keyboardType="decimal-pad"
            placeholder={example}
            value={draft[end]}
            onChangeText={(typed) => onChange({ [end]: cleanAmountInput(typed) })}
            error={isUnreadable(draft[end]) ? strings.notAnAmount : undefined}
            containerStyle={styles.field}
          />
        ))}
      </View>
      <AmountSlider
        {...amountRangeOf(draft)}
        onChange={(low, high) => onChange({ from: String(low), to: String(high) })}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  pair: { flexDirection: 'row', gap: 8 },
  field: { flex: 1, marginTop: 0 },
});
