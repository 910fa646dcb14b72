/*
 * Lays out a quote from the amount given, through price, gross and fee, to the euros received. The
 * figures are shown as the bank sent them and are not worked out again here.
 */
import type { VcvqEurQuote } from '@/money/bank/client/VcvqEur';
import { eur } from '@/money/bank/kit/eur';
import { s } from '@/money/bank/kit/s';
import { useT } from '@/money/bank/kit/useT';
import { StyleSheet, Text, View } from '@/ui/primitives';

import { vcvqText } from './vcvqText';

const PRICE_DECIMALS = 4;
const DOLLAR_DIGITS = 4;

/**
 * Both times come from the quote, so the device's clock plays no part. It is the whole span and no
 * countdown: 10:00:00 to 10:00:30 gives 30. A reversed span gives 0, and so does an unreadable
 * date, whose NaN passes through `Math.max` and is caught by `|| 0`.
 */
const secondsHeld = ({ quotedAt, validUntil }: VcvqEurQuote) =>
  Math.max(0, Math.round((Date.parse(validUntil) - Date.parse(quotedAt)) / 1000)) || 0;

export function QuoteRows({ quote }: { quote: VcvqEurQuote }) {
  const t = useT();
  const { feeRule, eurPerVcvq, priceUsd } = quote;
  const sec = secondsHeld(quote);
  // Four significant digits keep a small price readable: 0.0123456 becomes 0.01235. `Number` then
  // drops padding zeros, so 1.5 does not read 1.500.
  const price = t('bqVcPriceVal', {
    eur: `${eurPerVcvq.toFixed(PRICE_DECIMALS)} €`,
    usd: String(Number(priceUsd.toPrecision(DOLLAR_DIGITS))),
  });
  const rows = [
    { label: t('bqVcYouMove'), value: `${vcvqText(quote.amountFrom)} vCVQ` },
    { label: t('bqVcPrice'), value: price },
    { label: t('bqVcGross'), value: eur(quote.grossEur) },
    { label: t('bqVcFee', { pct: feeRule.pct, min: eur(feeRule.min) }), value: `−${eur(quote.fee)}` },
  ];

  return (
    <View style={styles.rows}>
      {rows.map(({ label, value }) => (
        <View key={label} style={[s.row, s.ruled, styles.row]}>
          <Text style={[s.small, s.grow]}>{label}</Text>
          <Text style={s.body}>{value}</Text>
        </View>
      ))}
      <View style={[s.row, s.ruled, styles.row]}>
        <Text style={[s.body, s.grow]}>{t('bqVcYouGet')}</Text>
        <Text style={s.h2}>{eur(quote.amountTo)}</Text>
      </View>
      {sec > 0 && <Text style={s.hint}>{t('bqVcValid', { sec })}</Text>}
    </View>
  );
}

const styles = StyleSheet.create({
  rows: { marginTop: 12 },
  row: { paddingVertical: 9 },
});
