/*
 * Lists the activation fee and the monthly fee, each with the time it falls due and its amount in
 * euros, between an introduction and a closing note. The amounts come in through `fees` and are
 * only formatted here, so the panel holds no prices of its own.
 */
import type { BankFees } from '@/money/bank/client/BankFees';
import { eur } from '@/money/bank/kit/eur';
import { Panel } from '@/money/bank/kit/Panel';
import { s } from '@/money/bank/kit/s';
import { SectionTitle } from '@/money/bank/kit/SectionTitle';
import { useT } from '@/money/bank/kit/useT';
import { StyleSheet, Text, View } from '@/ui/primitives';

export function FeesPanel({ fees }: { fees: BankFees }) {
  const t = useT();
  // The order here is the order on screen, and the first row goes without a rule above it. Titles
  // serve as keys, so the two must differ in each language.
  const rows = [
    { title: t('bqFeeActivation'), when: t('bqFeeActivationWhen'), amount: fees.activation },
    { title: t('bqFeeMonthly'), when: t('bqFeeMonthlyWhen'), amount: fees.monthly },
  ];
  return (
    <View>
      <SectionTitle>{t('bqFeesTitle')}</SectionTitle>
      <Text style={[s.small, styles.text]}>{t('bqFeesText')}</Text>
      <Panel flush>
        {rows.map(({ title, when, amount }, index) => (
          <View key={title} style={[s.row, styles.row, index > 0 && s.ruled]}>
            <View style={s.grow}>
              <Text style={s.body}>{title}</Text>
              <Text style={s.small}>{when}</Text>
            </View>
            <Text style={s.body}>{eur(amount)}</Text>
          </View>
        ))}
      </Panel>
      <Text style={[s.small, styles.note]}>{t('bqFeesNoNegative')}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  text: { marginBottom: 8 },
  row: { paddingHorizontal: 14, paddingVertical: 12 },
  note: { marginTop: 8 },
});
