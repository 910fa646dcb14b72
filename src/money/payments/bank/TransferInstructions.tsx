/*
 * Warns that the reference is mandatory and the amount must be exact, tells when the purchase is
 * credited and until when the order is valid, and copies the IBAN and the reference in one press.
 * `BankOrderView` draws it only while the order is pending.
 */
import { phoneDate } from '@/core/format/phoneDates';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { copyToClipboard } from '@/money/payments/copyToClipboard';
import { BigButton } from '@/ui/buttons/BigButton';
import { Notice } from '@/ui/states/Notice';
import { Typography } from '@/ui/text/Typography';

import { compactIban, type BankOrderResult } from './BankOrder';
import { bankStrings } from './bankStrings';
import { creditText } from './orderKinds';

const LONG_DATE = { day: 'numeric', month: 'long', year: 'numeric' } as const;

/** What the member must know and do while an order waits for its transfer. */
export function TransferInstructions({ order, bank }: BankOrderResult) {
  // The copied text is two lines, the IBAN without blanks and then the causale. The amount is not
  // in it; that has a copy button of its own among the bank details.
  const s = usePack(bankStrings);
  return (
    <>
      <Notice tone="warning" message={s.btoCausaleRequired} />
      <Typography variant="caption">{s.btoExact}</Typography>
      <Typography variant="caption">{creditText(order.kind, s)}</Typography>
      {order.expiresAt ? (
        <Typography variant="strong">
          {fill(s.btoExpires, { date: phoneDate(order.expiresAt, LONG_DATE) })}
        </Typography>
      ) : null}
      <BigButton
        icon="copy"
        title={s.gcbBankCopyAll}
        onPress={() => copyToClipboard(`${compactIban(bank)}\n${order.causale}`, s)}
      />
    </>
  );
}
