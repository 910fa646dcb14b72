/*
 * Holds what the loan views share: how amounts and dates are written, which instalment comes next,
 * and how the bank's codes become translated labels. The three label functions come from one
 * factory, each bound to its own table.
 */
import { formatFiat } from '@/core/format/money/fiat';
import { phoneDate } from '@/core/format/phoneDates';
import type { Loan, LoanInstallment } from '@/money/balance/client/Loan';
import { eur } from '@/money/bank/kit/eur';
import type { BankKey, Translate } from '@/money/bank/kit/useT';

/**
 * Anything but EUR takes the USD format, so a further currency would need its own branch here.
 */
export const loanMoney = ({ currency }: Loan, amount: number) =>
  currency === 'EUR' ? eur(amount) : formatFiat(amount, 'USD');

/**
 * Relies on the plan being in order of payment. With paid, late and open instalments it gives the
 * late one; with all paid, or no plan rows, it gives undefined.
 */
export const nextInstallment = ({ plan }: Loan) => plan.find(({ status }) => status !== 'paid');

/**
 * An empty string for a missing date lets a caller put its own text in place with ||, as LoanPlan
 * does.
 */
export const dueDate = ({ dueDate: date }: LoanInstallment) => (date ? phoneDate(date) : '');

/**
 * Partial over string keys makes each lookup possibly undefined, which forces labelBy to handle
 * unknown codes.
 */
const STATUSES: Partial<Record<string, BankKey>> = {
  submitted: 'bkLoanSubmitted',
  approved: 'bkLoanApproved',
  active: 'bkLoanActive',
  rejected: 'bkLoanRejected',
  cancelled: 'bkLoanCancelled',
  repaid: 'bkLoanRepaid',
};

const PURPOSES: Partial<Record<string, BankKey>> = {
  home: 'bkLoanHome',
  car: 'bkLoanCar',
  study: 'bkLoanStudy',
  health: 'bkLoanHealth',
  business: 'bkLoanBusiness',
  other: 'bkLoanOther',
};

const EMPLOYMENTS: Partial<Record<string, BankKey>> = {
  employee: 'bkLoanEmployee',
  self_employed: 'bkLoanSelfEmployed',
  retired: 'bkLoanRetired',
  student: 'bkLoanStudent',
  unemployed: 'bkLoanUnemployed',
};

/** One without a label shows as the bank sends it. */
const labelBy = (labels: typeof STATUSES) => (code: string, t: Translate) => {
  // For statusLabel, "repaid" finds bkLoanRepaid and is translated, whereas a code missing from
  // the table is returned unchanged.
  const key = labels[code];
  return key ? t(key) : code;
};

export const statusLabel = labelBy(STATUSES);
export const purposeLabel = labelBy(PURPOSES);
export const employmentLabel = labelBy(EMPLOYMENTS);
