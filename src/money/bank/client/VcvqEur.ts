/*
 * Describes what can be exchanged from vCVQ to euros and at which price, and turns untyped answers
 * into these shapes.
 */
import { readNumber, readNumbers, readRecord, readText } from '@/lib/read';

/** What of the member's vCVQ can be exchanged for euros now. */
export interface VcvqEurInfo {
  balance: { free: number; locked: number };
  dailyLeftEur: number;
  dailyMaxEur: number;
}

export interface VcvqEurQuote {
  amountFrom: number;
  /** What the member receives, in euros. */
  amountTo: number;
  quotedAt: string;
  validUntil: string;
  eurPerVcvq: number;
  priceUsd: number;
  grossEur: number;
  feeRule: { pct: number; min: number };
  fee: number;
  /**
   * Where this is undefined, `useConversion` falls back on the free balance from the separately
   * loaded info.
   */
  free?: number;
  dailyLeftEur?: number;
}

export const readVcvqEurInfo = (value: unknown): VcvqEurInfo => ({
  balance: readNumbers(readRecord(value).balance, ['free', 'locked']),
  ...readNumbers(value, ['dailyLeftEur', 'dailyMaxEur']),
});

export function readVcvqEurQuote(value: unknown): VcvqEurQuote | undefined {
  const quote = readRecord(value);
  const amountFrom = readNumber(quote.amountFrom);
  const amountTo = readNumber(quote.amountTo);
  const quotedAt = readText(quote.quotedAt);
  if (amountFrom === undefined || amountTo === undefined || !quotedAt) return undefined;
  // Both amounts and the time of the quote are required above; the rest is filled in. Without
  // `validUntil` the quote ends when it began, so `QuoteRows` works out 0 seconds and shows no
  // validity hint.
  return {
    amountFrom,
    amountTo,
    quotedAt,
    validUntil: readText(quote.validUntil) ?? quotedAt,
    ...readNumbers(quote, ['eurPerVcvq', 'priceUsd', 'grossEur', 'fee']),
    feeRule: readNumbers(quote.feeRule, ['pct', 'min']),
    free: readNumber(quote.free),
    dailyLeftEur: readNumber(quote.dailyLeftEur),
  };
}
