/*
 * Reads a member's verification and its price, and pays for weeks in rAVUD. Answers are not taken
 * at their word: fields are read one by one, and a missing price is replaced from NO_PRICE.
 */
import { mainApi } from '@/core/http/apiClient';
import { readNumber, readRecord, readText } from '@/lib/read';

const PAY_TIMEOUT_MS = 30_000;

export interface VerificationStatus {
  verified: boolean;
  /** "admin" when it was given, "subscription" when it was bought. */
  source?: string;
  paidUntil?: string;
}

export interface VerificationConfig {
  /** Of one week, in rAVUD. */
  priceUsdc: number;
  priceEur: number;
}

/**
 * The zero marks a price that could not be read; the card and the payment both refuse to go on
 * with it. The euro amount is just shown, so it can have a real fallback.
 */
export const NO_PRICE: VerificationConfig = { priceUsdc: 0, priceEur: 4.99 };

const getData = async (path: string) => readRecord(readRecord(await mainApi.get(path)).data);

export async function fetchVerification(): Promise<{
  status: VerificationStatus;
  config: VerificationConfig;
}> {
  // Both requests run at once, and if either fails the whole read fails.
  const [status, config] = await Promise.all([getData('verification/me'), getData('verification/config')]);
  return {
    status: {
      verified: status.verified === true,
      source: readText(status.source),
      paidUntil: readText(status.paidUntil),
    },
    config: {
      priceUsdc: readNumber(config.priceUsdc) ?? NO_PRICE.priceUsdc,
      priceEur: readNumber(config.priceEur) ?? NO_PRICE.priceEur,
    },
  };
}

export const payForTick = (weeks: number, requestId: string) =>
  mainApi.post('verification/pay-ravud', { weeks, requestId }, { timeoutMs: PAY_TIMEOUT_MS });
