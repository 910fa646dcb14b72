/*
 * Looks up translation keys and icons for the kinds and statuses of movements. Both tables are
 * partial: an unknown kind falls back to `OTHER`, while an unknown status gives undefined and so
 * no label.
 */
import type { BankKey } from '@/money/bank/kit/useT';
import type { IconName } from '@/ui/icons/Icon';

interface Kind {
  label: BankKey;
  /** Without one, an arrow says which way the money went. */
  icon?: IconName;
}

/**
 * A new kind without an entry here still shows, but under the label of `OTHER` and with an arrow.
 */
const KINDS: Partial<Record<string, Kind>> = {
  deposit: { label: 'bqKindDeposit' },
  sepa: { label: 'bqKindSepaOut' },
  swift: { label: 'bqIntlSwift' },
  internal: { label: 'bqKindInternal' },
  fee: { label: 'bqKindFee', icon: 'percent' },
  card: { label: 'bqKindCard', icon: 'credit-card' },
  loan: { label: 'bqKindLoan', icon: 'trending-up' },
  installment: { label: 'bqKindInstallment', icon: 'calendar' },
  vcvq: { label: 'bqKindVcvq', icon: 'repeat' },
  test: { label: 'bqKindTest', icon: 'plus' },
};

const OTHER: Kind = { label: 'bqKindOther' };

export const kindOf = (kind: string) => KINDS[kind] ?? OTHER;

/** What has gone through needs no label. */
export const STATUSES: Partial<Record<string, BankKey>> = {
  pending: 'bqTxPending',
  rejected: 'bqTxRejected',
};
