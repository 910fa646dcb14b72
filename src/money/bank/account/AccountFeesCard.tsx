/*
 * Shows what an account costs: a notice when fees are unpaid, the panel of fees, and the next
 * charge with its date and amount. The panel is there in any case, while the other two parts
 * depend on the account's own figures.
 */
import { phoneDay } from '@/core/format/phoneDates';
import type { BankFees } from '@/money/bank/client/BankFees';
import { AmberNotice } from '@/money/bank/kit/AmberNotice';
import { eur } from '@/money/bank/kit/eur';
import { s } from '@/money/bank/kit/s';
import { useT } from '@/money/bank/kit/useT';
import { StyleSheet, Text, View } from '@/ui/primitives';

import { FeesPanel } from './FeesPanel';

/**
 * Without `as const` the values would widen to plain strings, which the date format options of
 * TypeScript don't accept.
 */
const LONG_DAY = { day: 'numeric', month: 'long', year: 'numeric' } as const;

export function AccountFeesCard({ fees }: { fees: BankFees }) {
  const t = useT();
  // Without account figures the outstanding sum counts as 0 and there is no next charge, so only
  // the panel remains. An outstanding sum of exactly 0 brings no notice either.
  const { outstanding = 0, nextCharge } = fees.account ?? {};
  return (
    <View>
      {outstanding > 0 && (
        <AmberNotice
          icon="info"
          lines={[`${t('bqFeesOutstanding')} · ${t('bqFeesOutstandingText', { amount: eur(outstanding) })}`]}
        />
      )}
      <FeesPanel fees={fees} />
      {nextCharge && (
        <View style={styles.next}>
          <View style={s.row}>
            <Text style={[s.small, s.grow]}>{t('bqFeesNext')}</Text>
            <Text style={s.body}>
              {t('bqFeesNextValue', {
                date: phoneDay(nextCharge.date, LONG_DAY),
                amount: eur(nextCharge.amount),
              })}
            </Text>
          </View>
          {nextCharge.includesActivation && <Text style={s.hint}>{t('bqFeesNextActivation')}</Text>}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ next: { marginTop: 10 } });
