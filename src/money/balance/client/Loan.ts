/*
 * Turns the bank's loan answers into typed values, and types the form that asks for a loan.
 * `readLoansInfo` reads the loans, each with its terms, offer and plan, beside the bounds and
 * choices for a new request. The preview and PDF readers serve the calls made before and after
 * that request. Where an essential field is missing, the result is undefined instead of a value
 * filled with defaults.
 */
import {
  readId,
  readIfRecord,
  readList,
  readNumber,
  readNumbers,
  readRecord,
  readText,
  readTexts,
} from '@/lib/read';

export interface LoanTerms {
  /** Granted, which may differ from what was asked for. */
  amount: number;
  months: number;
  installment: number;
  /** The nominal yearly rate in percent. */
  rate: number;
  /** The effective yearly rate in percent. */
  taeg: number;
  totalInterest: number;
  fee: number;
}

export interface LoanInstallment {
  n: number;
  dueDate?: string;
  amount: number;
  /** "paid", "late", or another value while it is still to be paid. */
  status: string;
}

export interface LoanOffer {
  /** The offer's fingerprint, which a signature sends back. */
  hash: string;
  code: string;
  acceptedAt?: string;
}

export interface Loan {
  id: string;
  /** "submitted", "approved", "active" or another status of the bank. */
  status: string;
  currency: string;
  /**
   * `Banking.requestLoan` compares this and `months` strictly with the form to find a request
   * whose answer was lost, so neither may be rounded or turned into text here.
   */
  amount: number;
  months: number;
  purpose: string;
  createdAt: string;
  adminNote?: string;
  terms?: LoanTerms;
  offer?: LoanOffer;
  plan: LoanInstallment[];
}

interface Bounds {
  min: number;
  max: number;
}

export interface LoansInfo {
  enabled: boolean;
  loans: Loan[];
  amount: Bounds;
  months: Bounds;
  purposes: string[];
  employments: string[];
}

export interface LoanRequestBody {
  amount: number;
  months: number;
  purpose: string;
  employment: string;
  monthlyIncome: number | null;
  note?: string;
  consent: boolean;
  termsRead: boolean;
  lang: string;
}

/**
 * Serves both a granted loan's `terms` and a preview, which has the same figures at the top of its
 * answer.
 */
const readLoanTerms = (terms: unknown): LoanTerms =>
  readNumbers(terms, ['amount', 'months', 'installment', 'rate', 'taeg', 'totalInterest', 'fee']);

function readInstallment(value: unknown): LoanInstallment {
  const row = readRecord(value);
  return {
    ...readNumbers(row, ['n', 'amount']),
    dueDate: readText(row.dueDate),
    status: readText(row.status) ?? '',
  };
}

/**
 * Without a hash there is no offer, since acceptance has to send the hash back.
 */
function readOffer(value: unknown): LoanOffer | undefined {
  const offer = readRecord(value);
  const hash = readText(offer.hash);
  return hash
    ? { hash, code: readText(offer.code) ?? '', acceptedAt: readText(offer.acceptedAt) }
    : undefined;
}

function readLoan(value: unknown): Loan | undefined {
  const loan = readRecord(value);
  const id = readId(loan.id);
  // Cancelling, paying and accepting all put the id in their path, so a loan without one is of no
  // use.
  if (!id) return undefined;
  return {
    id,
    ...readTexts(loan, ['status', 'currency', 'purpose', 'createdAt']),
    ...readNumbers(loan, ['amount', 'months']),
    adminNote: readText(loan.adminNote),
    terms: readIfRecord(loan.terms, readLoanTerms),
    offer: readOffer(loan.offer),
    plan: readList(loan.plan, readInstallment),
  };
}

const readBounds = (value: unknown): Bounds => readNumbers(value, ['min', 'max']);

/**
 * A missing `enabled` makes the whole answer undefined, so an unreadable answer is not mistaken
 * for loans being switched off.
 */
export function readLoansInfo(value: unknown): LoansInfo | undefined {
  const info = readRecord(value);
  if (typeof info.enabled !== 'boolean') return undefined;
  return {
    enabled: info.enabled,
    loans: readList(info.loans, readLoan),
    amount: readBounds(info.amount),
    months: readBounds(info.months),
    purposes: readList(info.purposes, readText),
    employments: readList(info.employments, readText),
  };
}

export const readPdfUrl = (value: unknown) => readText(readRecord(value).url);

/**
 * The installment is checked first because `LoanTerms` has no way to say that a figure is missing.
 */
export const readLoanPreview = (value: unknown) =>
  readNumber(readRecord(value).installment) === undefined ? undefined : readLoanTerms(value);
