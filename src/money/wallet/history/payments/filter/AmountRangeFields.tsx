import { usePack } from '@/i18n/usePack';
import { cleanAmountInput } from '@/lib/amount';
import { payHistoryStrings } from '@/money/wallet/history/payments/payHistoryStrings';
import { BrandField } from '@/ui/inputs/BrandField';
import { FieldFrame } from '@/ui/inputs/FieldFrame';
import { StyleSheet, View } from '@/ui/primitives';

import { AmountSlider } from './AmountSlider';
import { amountRangeOf, type FilterDraft, isUnreadable } from './FilterDraft';

// Placeholders, so that they narrow nothing until the member sets an amount.
const ENDS = [
  { end: 'from', example: '10' },
  { end: 'to', example: '1000' },
] as const;

interface Props {
  draft: FilterDraft;
  onChange: (change: Partial<FilterDraft>) => void;
}

export function AmountRangeFields({ draft, onChange }: Props) {
  const strings = usePack(payHistoryStrings);
  return (
    <FieldFrame label={strings.amount} style={styles.frame}>
      <View style={styles.pair}>
        {ENDS.map(({ end, example }) => (
          <BrandField
            key={end}
            label={strings[end]}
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
    </FieldFrame>
  );
}

const styles = StyleSheet.create({
  frame: { marginTop: 0 },
  pair: { flexDirection: 'row', gap: 8 },
  field: { flex: 1, marginTop: 0 },
});
