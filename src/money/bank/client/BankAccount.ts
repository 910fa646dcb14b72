/*
 * Builds typed objects from the bank's answers about the account, its transactions and its
 * beneficiaries. The dashboard depends on the account, and the account on its balance: without
 * them the result is undefined. A faulty row does less harm, since its reader gives undefined for
 * that row alone. `readTransaction` is exported because the business accounts read their rows with
 * it too.
 */
import { readId, readIfRecord, readList, readNumber, readRecord, readText, readTexts } from '@/lib/read';

import { type BankFees, readBankFees } from './BankFees';
import { type BankSecurities, readBankSecurities } from './BankSecurities';

/** What payers use to send money to the account. */
export interface DepositDetails {
  holder: string;
  iban: string;
  bic: string;
  bankName: string;
  /** Every incoming payment must carry it. */
  reference: string;
}

export interface BankAccountInfo {
  /** In euros, as every amount of the bank. */
  balance: number;
  holder: string;
  ibanFormatted: string;
  bic: string;
  bankName: string;
  /** A test account. */
  sandbox: boolean;
  /** Absent until the bank has issued them. */
  deposit?: DepositDetails;
}

export interface BankTransaction {
  id: string;
  direction: 'in' | 'out';
  kind: string;
  status: string;
  counterpartyName?: string;
  counterpartyIban?: string;
  createdAt: string;
  reference?: string;
  /** Never negative. */
  amount: number;
}

export interface BankBeneficiary {
  id: string;
  name: string;
  ibanFormatted: string;
  bic?: string;
}

export interface BankDashboard {
  account: BankAccountInfo;
  /** Newest first. */
  transactions: BankTransaction[];
  /** "2025-03", for which there is a statement. */
  months: string[];
  fees?: BankFees;
  securities?: BankSecurities;
}

function readAccount(value: unknown): BankAccountInfo | undefined {
  const account = readRecord(value);
  const balance = readNumber(account.balance);
  // An unreadable balance must not appear as zero euros, so the account is given up, and the
  // dashboard with it. A real balance of 0 passes, because the test is for undefined and not for a
  // falsy value.
  if (balance === undefined) return undefined;
  return {
    balance,
    ...readTexts(account, ['holder', 'ibanFormatted', 'bic', 'bankName']),
    sandbox: account.sandbox === true,
    deposit: readIfRecord(account.deposit, (deposit) =>
      readTexts(deposit, ['holder', 'iban', 'bic', 'bankName', 'reference']),
    ),
  };
}

export function readTransaction(value: unknown): BankTransaction | undefined {
  const row = readRecord(value);
  const id = readId(row.id);
  if (!id) return undefined;
  // Anything but "in" counts as outgoing. The sign is not carried by `amount`, so whoever shows or
  // adds up rows has to look at `direction`. An amount that cannot be read becomes 0 and the row
  // stays.
  return {
    id,
    direction: row.direction === 'in' ? 'in' : 'out',
    ...readTexts(row, ['kind', 'status', 'createdAt']),
    counterpartyName: readText(row.counterpartyName),
    counterpartyIban: readText(row.counterpartyIban),
    reference: readText(row.reference),
    amount: readNumber(row.amount) ?? 0,
  };
}

function readBeneficiary(value: unknown): BankBeneficiary | undefined {
  const payee = readRecord(value);
  const id = readId(payee.id);
  return id ? { id, ...readTexts(payee, ['name', 'ibanFormatted']), bic: readText(payee.bic) } : undefined;
}

/**
 * Undefined stands for an unusable answer and an empty list for a member without beneficiaries;
 * `deleteBeneficiary` relies on the same difference.
 */
export const readBeneficiaries = (value: unknown) =>
  Array.isArray(value) ? readList(value, readBeneficiary) : undefined;

export function readBankDashboard(value: unknown): BankDashboard | undefined {
  const dashboard = readRecord(value);
  const account = readAccount(dashboard.account);
  return (
    account && {
      account,
      transactions: readList(dashboard.transactions, readTransaction),
      months: readList(dashboard.months, readText),
      fees: readIfRecord(dashboard.fees, readBankFees),
      securities: readIfRecord(dashboard.securities, readBankSecurities),
    }
  );
}
