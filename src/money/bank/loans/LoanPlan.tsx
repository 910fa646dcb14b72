/*
 * Lists the instalments of a loan in the order of its plan, each with its due date, its amount and
 * a tick once paid.
 */
import type { Loan, LoanInstallment } from '@/money/balance/client/Loan';
import { B } from '@/money/bank/kit/B';
import { s } from '@/money/bank/kit/s';
import { useT } from '@/money/bank/kit/useT';
import { StyleSheet, Text, View } from '@/ui/primitives';

import { dueDate, loanMoney } from './loanRules';

/**
 * A status other than paid or late finds no entry and takes the ordinary ink colour.
 */
const colorOf = ({ status }: LoanInstallment) => ({ paid: B.green, late: B.red })[status] ?? B.ink;

/**
 * An instalment without a date is named by its number instead, so row 3 reads "3.", the short word
 * for month and 3 again. An empty plan renders nothing.
 */
export function LoanPlan({ loan }: { loan: Loan }) {
  const t = useT();
  return loan.plan.map((row) => (
    <View key={row.n} style={[s.row, s.ruled, styles.row]}>
      <Text style={[s.small, s.grow]}>{`${row.n}. ${dueDate(row) || `${t('bkMonthShort')} ${row.n}`}`}</Text>
      <Text style={[s.body, { color: colorOf(row) }]}>
        {`${loanMoney(loan, row.amount)}${row.status === 'paid' ? ' ✓' : ''}`}
      </Text>
    </View>
  ));
}

const styles = StyleSheet.create({ row: { paddingVertical: 8 } });
