/*
 * Shows a sideways strip of payees to pick from. A tap hands the whole payee to the caller, and
 * nothing is remembered here.
 */
import type { BankBeneficiary } from '@/money/bank/client/BankAccount';
import { PayeeBubble } from '@/money/bank/kit/PayeeBubble';
import { s } from '@/money/bank/kit/s';
import { SectionTitle } from '@/money/bank/kit/SectionTitle';
import { useT } from '@/money/bank/kit/useT';
import { Touchable } from '@/ui/buttons/Touchable';
import { ScrollView, StyleSheet, Text, View } from '@/ui/primitives';

interface Props {
  payees: readonly BankBeneficiary[];
  onPick: (payee: BankBeneficiary) => void;
}

export function RecentPayees({ payees, onPick }: Props) {
  const t = useT();
  // Without payees the title goes too, so no empty strip takes up room.
  if (payees.length === 0) return null;
  // The text under the bubble is the name up to its first space, so "Maria Rossi" reads "Maria".
  // The accessibility label keeps the full name, which tells apart two payees who share a first
  // word.
  return (
    <View style={styles.strip}>
      <SectionTitle>{t('bqRecentPayees')}</SectionTitle>
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.payees}>
        {payees.map((payee) => (
          <Touchable
            key={payee.id}
            accessibilityLabel={payee.name}
            onPress={() => onPick(payee)}
            style={styles.payee}
          >
            <PayeeBubble name={payee.name} size={48} />
            <Text numberOfLines={1} style={s.small}>
              {payee.name.split(' ')[0]}
            </Text>
          </Touchable>
        ))}
      </ScrollView>
    </View>
  );
}

/**
 * The fixed width of 72 leaves 12 on either side of the 48 bubble and makes a long name cut off
 * instead of widening its column. The negative top margin draws the strip closer to what stands
 * above it.
 */
const styles = StyleSheet.create({
  strip: { marginBottom: 12, marginTop: -12 },
  payees: { gap: 6 },
  payee: { width: 72, alignItems: 'center', gap: 4 },
});
