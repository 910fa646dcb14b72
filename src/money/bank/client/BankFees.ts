/*
 * Reads the fee prices and, if the bank sends an `account` part, what is owed and what is charged
 * next.
 */
import { readIfRecord, readNumber, readNumbers, readText, type UnknownRecord } from '@/lib/read';

export interface BankFees {
  activation: number;
  monthly: number;
  account?: {
    /** Not charged for lack of balance; the next incoming payment covers it. */
    outstanding: number;
    /** `date` is a calendar day, "2025-01-31". */
    nextCharge?: { date: string; amount: number; includesActivation: boolean };
  };
}

function readNextCharge(charge: UnknownRecord) {
  const date = readText(charge.date);
  // A charge without a date cannot be announced and is dropped, whereas one with an unreadable
  // amount stays, with 0.
  if (!date) return undefined;
  return {
    date,
    amount: readNumber(charge.amount) ?? 0,
    includesActivation: charge.includesActivation === true,
  };
}

export const readBankFees = (fees: UnknownRecord): BankFees => ({
  ...readNumbers(fees, ['activation', 'monthly']),
  account: readIfRecord(fees.account, ({ outstanding, nextCharge }) => ({
    outstanding: readNumber(outstanding) ?? 0,
    nextCharge: readIfRecord(nextCharge, readNextCharge),
  })),
});
