/*
 * Lists what a member has to enter at their bank, each line with its own copy button. Beneficiary,
 * IBAN, amount and reference keep their lines even when a value is missing, while BIC and bank
 * name appear only if the account has them.
 */
import { usePack } from '@/i18n/usePack';
import { DetailRow } from '@/money/payments/DetailRow';
import { FramedCard } from '@/ui/checkout/FramedCard';

import { compactIban, type BankAccount } from './BankOrder';
import { bankStrings } from './bankStrings';

interface Props {
  bank: BankAccount;
  amountText: string;
  /** The amount as it is copied. */
  amountRaw: string;
  causale: string;
}

export function BankTransferDetails({ bank, amountText, amountRaw, causale }: Props) {
  const s = usePack(bankStrings);
  // The IBAN is shown as it came, with any blanks, and copied without them. A missing holder
  // leaves a dash and no copy button.
  const { holder, iban, bic, bankName } = bank;
  return (
    <FramedCard>
      <DetailRow label={s.gcbBankBeneficiary} value={holder} copy={holder} />
      <DetailRow label="IBAN" value={iban} copy={compactIban(bank)} />
      {bic ? <DetailRow label="BIC/SWIFT" value={bic} copy={bic} /> : null}
      {bankName ? <DetailRow label={s.gcbBankBank} value={bankName} copy={bankName} /> : null}
      <DetailRow label={s.gcbBankAmount} value={amountText} copy={amountRaw} />
      <DetailRow label={s.gcbBankCausale} value={causale} copy={causale} />
    </FramedCard>
  );
}
