import type { BankAccountInfo, DepositDetails } from '@/money/bank/client/BankAccount';
import { inGroups } from '@/money/bank/kit/iban';
import { getT } from '@/money/bank/kit/useT';
import { share } from '@/platform/share';
import { toast } from '@/ui/toast';

// A failure can't be told from a sheet that the member closed.
const shareLines = (lines: string[]) => share.text({ message: lines.join('\n') }).catch(() => undefined);

export function shareDeposit({ holder, iban, bic, bankName, reference }: DepositDetails) {
  const t = getT();
  return shareLines([
    `${t('bqBeneficiary')}: ${holder}`,
    `IBAN: ${inGroups(iban)}`,
    `BIC/SWIFT: ${bic}`,
    `${t('bqBank')}: ${bankName}`,
    `${t('bqReferenceRequired')}: ${reference}`,
  ]);
}

/** What a payer needs to send money to the account. */
export async function shareDetails(account: BankAccountInfo | undefined) {
  if (account?.deposit) return shareDeposit(account.deposit);
  if (!account || account.sandbox) return toast.show(getT()('bqDepositNotReady'));
  const { holder, ibanFormatted, bic, bankName } = account;
  return shareLines([holder, `IBAN ${ibanFormatted}`, `BIC ${bic}`, bankName]);
}
