/*
 * Draws one invoice of the bitcoin history: title and state, then the date if there is one, then a
 * line with the amounts. That line is put together by `amountLine`, which prefers what has really
 * happened (paid, credited) to what was only asked for.
 */
import { money, tokenText } from '@/core/format/money/money';
import { phoneDate } from '@/core/format/phoneDates';
import { usePack } from '@/i18n/usePack';
import { trimmedBtcText } from '@/money/payments/bitcoin/btcAmounts';
import { latestTimeOf, type BtcInvoice } from '@/money/payments/bitcoin/BtcInvoice';
import { BtcStatePill } from '@/money/payments/bitcoin/BtcStatePill';
import { btcStrings } from '@/money/payments/bitcoin/btcStrings';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

const SHORT_DATE = { day: '2-digit', month: 'short', year: 'numeric' } as const;

/**
 * The two choices are made apart from each other. With 0.0005 paid and nothing credited yet, the
 * line starts with "0.0005 BTC" and goes on with the euro amount. With nothing paid it starts with
 * `btcDue`.
 */
function amountLine({ btcPaid, btcDue, creditedRavud, amountEur }: BtcInvoice) {
  const worth = creditedRavud > 0 ? `→  ${tokenText(creditedRavud, 'rAVUD')}` : `·  € ${money(amountEur)}`;
  return `${trimmedBtcText(btcPaid > 0 ? btcPaid : btcDue)}  ${worth}`;
}

export function BtcHistoryRow({ invoice }: { invoice: BtcInvoice }) {
  // A top-up has a fixed title, even if it carries an `itemName`. Purchases use the name and fall
  // back to a general word only when it is null or undefined.
  const s = usePack(btcStrings);
  const time = latestTimeOf(invoice);
  return (
    <View style={styles.row}>
      <View style={styles.head}>
        <Typography variant="strong" numberOfLines={1} style={styles.title}>
          {invoice.kind === 'topup' ? s.btcTopupTitle : (invoice.itemName ?? s.btcPaidPurchase)}
        </Typography>
        <BtcStatePill state={invoice.state} />
      </View>
      {time ? <Typography variant="caption">{phoneDate(time, SHORT_DATE)}</Typography> : null}
      <Typography variant="mono">{amountLine(invoice)}</Typography>
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    gap: 2,
    marginHorizontal: 16,
    paddingVertical: 12,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: P.line,
  },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  title: { flex: 1 },
});
