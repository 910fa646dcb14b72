/*
 * Describes a euro transfer order and the bank's price for it, and reads that price from an
 * untyped answer.
 */
import { readNumber, readRecord } from '@/lib/read';

import type { TransferScheme } from './BankStatus';

export interface TransferBody {
  scheme: TransferScheme;
  beneficiaryName: string;
  iban: string;
  bic?: string;
  amount: number;
  reference?: string;
  saveBeneficiary: boolean;
}

export interface BankTransferQuote {
  /** To another account of this bank. */
  internal: boolean;
  fee: number;
  /** Amount and fee. */
  total: number;
  sufficient: boolean;
}

export function readTransferQuote(value: unknown): BankTransferQuote | undefined {
  const quote = readRecord(value);
  const fee = readNumber(quote.fee);
  const total = readNumber(quote.total);
  if (fee === undefined || total === undefined) return undefined;
  // Without a fee or total there is no quote. The flags default in opposite ways: a missing
  // `internal` counts as false, a missing `sufficient` as true.
  return { fee, total, internal: quote.internal === true, sufficient: quote.sufficient !== false };
}
