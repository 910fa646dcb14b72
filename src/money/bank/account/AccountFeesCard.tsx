import { phoneDate } from '@/money/balance/phoneDates';
import type { BankFees } from '@/money/bank/client/BankFees';
import { AmberNotice } from '@/money/bank/kit/AmberNotice';
import { eur } from '@/money/bank/kit/eur';
import { s } from '@/money/bank/kit/s';
import { useT } from '@/money/bank/kit/useT';
import { StyleSheet, Text, View } from '@/ui/primitives';

import { FeesPanel } from './FeesPanel';

/** Read at noon, the day is the same everywhere. */
const dayOf = (date: string) =>
  phoneDate(`${date}T12:00:00Z`, { day: 'numeric', month: 'long', year: 'numeric', timeZone: 'UTC' });

export function AccountFeesCard({ fees }: { fees: BankFees }) {
  const t = useT();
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
              {t('bqFeesNextValue', { date: dayOf(nextCharge.date), amount: eur(nextCharge.amount) })}
            </Text>
          </View>
          {nextCharge.includesActivation && <Text style={s.hint}>{t('bqFeesNextActivation')}</Text>}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ next: { marginTop: 10 } });
