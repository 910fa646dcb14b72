/*
 * Reads the state of the deposit yield: its figures, and the service's own verdict on each
 * condition. `eligible` is taken from the answer and not worked out from the other two flags.
 */
import { readNumbers, readRecord } from '@/lib/read';

/** What the member's euros earn, and the two conditions for it. */
export interface DepositYield {
  enabled: boolean;
  apyPercent: number;
  minEur: number;
  /** Received by bank transfer. */
  eligibleEur: number;
  meetsEur: boolean;
  requiredVcvqSharePercent: number;
  vcvqSharePercent: number;
  meetsVcvq: boolean;
  eligible: boolean;
  estimatedDailyRavud: number;
  totalPaidRavud: number;
}

/**
 * A flag holds for a literal true alone: 1, "true" or a missing field reads as false.
 */
export function readDepositYield(value: unknown): DepositYield {
  const record = readRecord(value);
  return {
    ...readNumbers(record, [
      'apyPercent',
      'minEur',
      'eligibleEur',
      'requiredVcvqSharePercent',
      'vcvqSharePercent',
      'estimatedDailyRavud',
      'totalPaidRavud',
    ]),
    enabled: record.enabled === true,
    meetsEur: record.meetsEur === true,
    meetsVcvq: record.meetsVcvq === true,
    eligible: record.eligible === true,
  };
}
