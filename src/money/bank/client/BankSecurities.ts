/*
 * Reads a holding of shares, in which optional values stay undefined when they cannot be read.
 */
import { readIfRecord, readNumber, readNumbers, readText, type UnknownRecord } from '@/lib/read';

/** The member's shares of CVRQ, as a custodian keeps them. */
export interface BankSecurities {
  isSettled: boolean;
  settlement?: { settledAt: string; amountEur: number };
  custodian: string;
  valueEur?: number;
  shares: number;
  priceUsd?: number;
  eurUsd: number;
  updatedAt?: string;
}

export function readBankSecurities(holding: UnknownRecord): BankSecurities {
  const settlement = readIfRecord(holding.settlement, ({ settledAt, amountEur }) => ({
    settledAt: readText(settledAt) ?? '',
    amountEur: readNumber(amountEur) ?? 0,
  }));
  // Being settled takes both the status and a settlement record. Where `isSettled` is true,
  // `settlement` is therefore present; "settled" without a record gives false.
  return {
    isSettled: holding.status === 'settled' && settlement !== undefined,
    settlement,
    custodian: readText(holding.custodian) ?? '',
    valueEur: readNumber(holding.valueEur),
    priceUsd: readNumber(holding.priceUsd),
    updatedAt: readText(holding.updatedAt),
    ...readNumbers(holding, ['shares', 'eurUsd']),
  };
}
