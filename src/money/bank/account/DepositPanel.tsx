/*
 * Turns the deposit details into rows of label and value inside one panel, with a share button in
 * the title that hands the same `deposit` to `shareDeposit`. The shared text is put together
 * separately in `shareDetails.ts`, so a new field has to be added in both places to show up in
 * both.
 */
import type { DepositDetails } from '@/money/bank/client/BankAccount';
import { Link } from '@/money/bank/consents/Link';
import { inGroups } from '@/money/bank/kit/iban';
import { Panel } from '@/money/bank/kit/Panel';
import { s } from '@/money/bank/kit/s';
import { SectionTitle } from '@/money/bank/kit/SectionTitle';
import { useT } from '@/money/bank/kit/useT';
import { StyleSheet, Text, View } from '@/ui/primitives';

import { shareDeposit } from './shareDetails';

/** Where payers send money to. */
export function DepositPanel({ deposit }: { deposit: DepositDetails }) {
  const t = useT();
  // The labels double as React keys below, so no two may read the same in any language.
  const rows = [
    { label: t('bqBeneficiary'), value: deposit.holder },
    { label: 'IBAN', value: inGroups(deposit.iban) },
    { label: 'BIC / SWIFT', value: deposit.bic },
    { label: t('bqBank'), value: deposit.bankName },
    { label: t('bqReferenceRequired'), value: deposit.reference },
  ];
  return (
    <View>
      <SectionTitle
        right={
          <Link
            role="button"
            label={t('bnavShare')}
            icon="share"
            onPress={() => void shareDeposit(deposit)}
          />
        }
      >
        {t('bqDetailsTitle')}
      </SectionTitle>
      <Panel flush>
        {rows.map(({ label, value }, index) => (
          <View key={label} style={[s.row, styles.row, index > 0 && s.ruled]}>
            <Text style={s.small}>{label}</Text>
            <Text selectable style={[s.body, styles.value]}>
              {value}
            </Text>
          </View>
        ))}
      </Panel>
    </View>
  );
}

/**
 * `writingDirection` keeps codes such as the IBAN in order inside a right-to-left page, and the
 * automatic margin pushes them to the far end.
 */
const styles = StyleSheet.create({
  row: { paddingHorizontal: 14, paddingVertical: 10 },
  value: { flexShrink: 1, marginStart: 'auto', fontSize: 13, writingDirection: 'ltr' },
});
