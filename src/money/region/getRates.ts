/*
 * Keeps the latest rates in one shared store and asks the server when they are older than the
 * caller accepts. Callers that come during a request share it, and all read the result from the
 * store.
 */
import { mapValues } from 'es-toolkit';

import { EndPoints } from '@/core/api/EndPoints';
import { mainApi } from '@/core/http/apiClient';
import { createSharedRequest } from '@/lib/createSharedRequest';
import { createStore } from '@/lib/createStore';
import { isWithin } from '@/lib/isWithin';
import { readNumber, readRecord } from '@/lib/read';

import { DEFAULT_RATES, type TokenRates } from './TokenRates';

const FRESH_MS = 5 * 60_000;
const TIMEOUT_MS = 10_000;

/**
 * A `fetchedAt` of 0 counts as long ago, so the first caller asks.
 */
export const ratesStore = createStore<{ rates: TokenRates | null; fetchedAt: number }>({
  rates: null,
  fetchedAt: 0,
});

function readRates(answer: unknown): TokenRates {
  const prices = readRecord(readRecord(answer).data);
  // `||` also replaces a price of 0, by which `payAmounts` would otherwise divide. Each unit falls
  // back by itself, and units without a default are ignored.
  return mapValues(DEFAULT_RATES, (fallback, unit) => readNumber(readRecord(prices[unit]).usd) || fallback);
}

const fetchRates = createSharedRequest(async () => {
  try {
    const answer = await mainApi.get(EndPoints.priceToken, { timeoutMs: TIMEOUT_MS });
    ratesStore.set({ rates: readRates(answer), fetchedAt: Date.now() });
  } catch {
    // The time stays, so the next caller asks again.
    ratesStore.update((now) => ({ ...now, rates: now.rates ?? DEFAULT_RATES }));
  }
});

/** Never rejects: without an answer the last rates stand, or the defaults. */
export async function getRates({ maxAgeMs = FRESH_MS } = {}): Promise<TokenRates> {
  if (!isWithin(ratesStore.get().fetchedAt, maxAgeMs)) await fetchRates();
  return ratesStore.get().rates ?? DEFAULT_RATES;
}
