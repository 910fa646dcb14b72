import { readIfRecord, readList, readRecord, readText } from '@/lib/read';

export type TransferScheme = 'SEPA' | 'SWIFT';

/** How far the member's euro account has come. */
export interface BankStatus {
  enabled: boolean;
  hasAccount: boolean;
  /** The account is open, but its activation fee is not paid yet. */
  activationPending: boolean;
  /** The account lives in the bank's test environment. */
  sandbox: boolean;
  /** The member may add test money. */
  sandboxCredit: boolean;
  schemes: TransferScheme[];
  /** Unlocked vCVQ can be exchanged for euros on the business account. */
  vcvqEur: boolean;
  /** Absent until the opening form has been sent. `status` is "pending_kyc", "rejected" or "active". */
  customer?: { status: string; reviewNote?: string };
}

const SCHEMES: readonly unknown[] = ['SEPA', 'SWIFT'] satisfies TransferScheme[];

const isScheme = (value: unknown): value is TransferScheme => SCHEMES.includes(value);

export function readBankStatus(value: unknown): BankStatus {
  const status = readRecord(value);
  return {
    enabled: status.enabled === true,
    hasAccount: status.hasAccount === true,
    activationPending: status.activationPending === true,
    sandbox: status.sandbox === true,
    sandboxCredit: Boolean(status.sandboxCredit),
    schemes: readList(status.schemes, (scheme) => (isScheme(scheme) ? scheme : undefined)),
    vcvqEur: status.vcvqEur === true,
    customer: readIfRecord(status.customer, (customer) => ({
      status: readText(customer.status) ?? '',
      reviewNote: readText(customer.reviewNote),
    })),
  };
}

/** The account is open, accepted and paid for. */
export const isAccountActive = ({ enabled, hasAccount, activationPending, customer }: BankStatus) =>
  enabled && hasAccount && !activationPending && customer?.status === 'active';
