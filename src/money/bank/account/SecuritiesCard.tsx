/*
 * Draws one card from a `BankSecurities` record: who keeps the shares, what they are worth in
 * euros, how far the settlement is, and the share count, price and rate. Two flags shape it
 * independently: `hidden` masks the value and the share count, while `isSettled` picks the icon,
 * the colours and the closing note. A value or price that is not known shows as a dash, so that
 * nobody reads it as zero.
 */
import { dotted } from '@/core/format/dotted';
import { formatFiat } from '@/core/format/money/fiat';
import { phoneDate } from '@/core/format/phoneDates';
import { phoneNumber } from '@/core/format/phoneNumber';
import { env } from '@/env';
import type { BankSecurities } from '@/money/bank/client/BankSecurities';
import { Amount } from '@/money/bank/kit/Amount';
import { B } from '@/money/bank/kit/B';
import { eur } from '@/money/bank/kit/eur';
import { IconBubble } from '@/money/bank/kit/IconBubble';
import { Panel } from '@/money/bank/kit/Panel';
import { s } from '@/money/bank/kit/s';
import { useT } from '@/money/bank/kit/useT';
import { Icon } from '@/ui/icons/Icon';
import { StyleSheet, Text, View } from '@/ui/primitives';

/**
 * A fixed count, so a rate of 1.1 reads 1.1000.
 */
const RATE_DECIMALS = 4;

interface Props {
  sec: BankSecurities;
  /** Amounts are masked. */
  hidden: boolean;
}

/** The member's shares of the maker, as a custodian keeps them. */
export function SecuritiesCard({ sec, hidden }: Props) {
  const t = useT();
  const { settlement, valueEur, priceUsd, updatedAt } = sec;
  // Undefined while amounts may be shown, so this one value both chooses the branch below and
  // supplies its text. An unknown value wins over the mask: without `valueEur` the card reads "—
  // €" even when `hidden` is true. A value of 0 counts as known and goes to `Amount`.
  const masked = hidden ? '•••••• €' : undefined;
  // The price stays readable while `hidden` is true, as it alone doesn't tell how much the member
  // holds. Only undefined gives the dash; a price of 0 is formatted like any other.
  const figures = [
    {
      label: t('bqSecShares'),
      figure: hidden ? '•••' : phoneNumber(sec.shares, 2),
    },
    {
      label: t('bqSecPrice'),
      figure: priceUsd === undefined ? '—' : formatFiat(priceUsd, 'USD'),
    },
  ];

  return (
    <Panel style={styles.card}>
      <View style={s.row}>
        <IconBubble name="briefcase" tone="accent" />
        <View style={s.grow}>
          <Text role="heading" style={s.body}>
            {t('bqSecTitle')}
          </Text>
          <Text numberOfLines={1} style={s.small}>
            {dotted(env.securitiesIssuer, t('bqSecCustody', { custodian: sec.custodian }))}
          </Text>
        </View>
      </View>
      <View style={styles.value}>
        {valueEur === undefined || masked ? (
          <Text style={styles.masked}>{valueEur === undefined ? '— €' : masked}</Text>
        ) : (
          <Amount value={valueEur} size={30} />
        )}
        <Text style={s.small}>{t('bqSecValue')}</Text>
      </View>
      <View style={[styles.status, sec.isSettled && styles.settled]}>
        <Icon
          name={sec.isSettled ? 'check' : 'clock'}
          size={15}
          color={sec.isSettled ? B.green : B.amberInk}
        />
        <Text style={[s.small, s.grow, { color: sec.isSettled ? B.green : B.amberInk }]}>
          {sec.isSettled && settlement
            ? t('bqSecSettled', {
                date: phoneDate(settlement.settledAt),
                amount: eur(settlement.amountEur),
              })
            : t('bqSecPending')}
        </Text>
      </View>
      <View style={styles.figures}>
        {figures.map(({ label, figure }) => (
          <View key={label} style={s.grow}>
            <Text style={s.small}>{label}</Text>
            <Text style={s.body}>{figure}</Text>
          </View>
        ))}
      </View>
      <Text style={s.hint}>
        {dotted(
          t('bqSecRate', { rate: sec.eurUsd.toFixed(RATE_DECIMALS) }),
          updatedAt && t('bqSecUpdated', { date: phoneDate(updatedAt) }),
        )}
      </Text>
      {!sec.isSettled && <Text style={s.hint}>{t('bqSecNote')}</Text>}
    </Panel>
  );
}

/**
 * `settled` follows `status` in the style array, and so its background replaces the amber one. In
 * `masked`, the size has to come after the spread to override that of `s.h2`.
 */
const styles = StyleSheet.create({
  card: { marginTop: 20 },
  value: { marginTop: 14 },
  masked: { ...s.h2, fontSize: 28 },
  status: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    marginTop: 12,
    padding: 10,
    borderRadius: 10,
    backgroundColor: B.amberBg,
  },
  settled: { backgroundColor: B.inBg },
  figures: { flexDirection: 'row', gap: 12, marginTop: 12 },
});
