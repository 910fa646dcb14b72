/*
 * Sums up a credited invoice: what was paid, what was credited, the reference and the date.
 */
import { eur } from '@/core/format/money/fiat';
import { phoneDateTime } from '@/core/format/phoneDates';
import { usePack } from '@/i18n/usePack';
import { btcText, ravudFigure } from '@/money/payments/bitcoin/btcAmounts';
import { latestTimeOf, type BtcInvoice } from '@/money/payments/bitcoin/BtcInvoice';
import { btcStrings } from '@/money/payments/bitcoin/btcStrings';
import { DetailRow } from '@/money/payments/DetailRow';
import { FramedCard } from '@/ui/checkout/FramedCard';
import { Typography } from '@/ui/text/Typography';

export function Receipt({ invoice }: { invoice: BtcInvoice }) {
  const s = usePack(btcStrings);
  // `paidEur` wins over the requested amount, so a part payment shows what really came. If it is 0
  // or absent, `amountEur` stands in. The bitcoin figure has no such fallback: 0 becomes a dash.
  const { paidEur, amountEur, btcPaid, creditedRavud, code } = invoice;
  // May be empty, and then the date row gets that empty value instead of a formatted one.
  const time = latestTimeOf(invoice);
  return (
    <FramedCard>
      <Typography variant="eyebrow" color="redText">
        {s.btcReceipt}
      </Typography>
      <DetailRow label={s.btcPaidAmount} value={`${eur(paidEur || amountEur)} · ${btcText(btcPaid)}`} />
      <DetailRow label={s.btcCredited} value={`${ravudFigure(creditedRavud)} rAVUD`} />
      <DetailRow label={s.btcReference} value={code} copy={code} />
      <DetailRow label={s.btcDate} value={time && phoneDateTime(time)} />
    </FramedCard>
  );
}
