/*
 * Lists the bank's fees as rows of a panel, with notes on the sheet beneath. Activation and
 * monthly fee are always there; the tariffs of the single operations join them only with `full`,
 * worded by `tariffText`.
 */
import type { FeeSheet } from '@/money/bank/client/BankConsents';
import { eur } from '@/money/bank/kit/eur';
import { Panel } from '@/money/bank/kit/Panel';
import { s } from '@/money/bank/kit/s';
import { useT } from '@/money/bank/kit/useT';
import { StyleSheet, Text, View } from '@/ui/primitives';

import { tariffText } from './tariffText';

/** In the order of the sheet. */
const OPERATIONS = [
  'deposit_sepa',
  'deposit_swift',
  'transfer_internal',
  'transfer_sepa_private',
  'transfer_sepa_business',
  'transfer_swift',
  'card_payment',
  'card_fx',
  'wallet_to_bank',
  'bank_to_wallet',
] as const;

interface Props {
  sheet: FeeSheet;
  /** With what each operation costs. */
  full?: boolean;
}

export function FeeSheetView({ sheet, full = false }: Props) {
  const t = useT();
  // An empty array makes `flatMap` leave the operation out, so one that the sheet lacks gets no
  // row. The reverse holds too: an item whose operation is not in `OPERATIONS` is not shown, so a
  // new one needs an entry there and a `bqOp_` text.
  const tariffs = OPERATIONS.flatMap((operation) => {
    const tariff = sheet.items.find((item) => item.operation === operation);
    return full && tariff ? { label: t(`bqOp_${operation}`), fee: tariffText(tariff, t) } : [];
  });
  // The label serves as the React key below, so no two rows may have the same text.
  const rows = [
    { label: t('bqFeeActivation'), fee: eur(sheet.activation) },
    { label: t('bqFeeMonthly'), fee: eur(sheet.monthly) },
    ...tariffs,
  ];

  return (
    <View>
      <Panel flush>
        {rows.map(({ label, fee }, index) => (
          <View key={label} style={[s.row, styles.row, index > 0 && s.ruled]}>
            <Text style={[s.small, styles.label]}>{label}</Text>
            <Text style={[s.body, styles.fee]}>{fee}</Text>
          </View>
        ))}
      </Panel>
      {!sheet.feesEnabled && <Text style={[s.small, styles.note]}>{t('bqSheetNotActive')}</Text>}
      <Text style={[s.small, styles.note]}>{t('bqFeesNoNegative')}</Text>
      <Text style={[s.small, styles.note]}>{t('bqSheetVersion', { version: sheet.version })}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { paddingHorizontal: 14, paddingVertical: 10 },
  label: { flex: 1 },
  fee: { maxWidth: '55%', fontVariant: ['tabular-nums'] },
  note: { marginTop: 8 },
});
