/*
 * Keeps the latest coin prices and their expiry time as one JSON record in device storage.
 */
import { isRecord, readRecord, readText, type UnknownRecord } from '@/lib/read';

import { constants } from './constants';
import { quietStorage } from './quietStorage';

export interface StoredCoinPrices {
  /** The price service's answer: `{ usd }` by coin id. */
  data: UnknownRecord;
  /** ISO time in UTC. */
  expiredAt: string;
}

export async function getCoinsPrices(): Promise<StoredCoinPrices | null> {
  const { data, expiredAt } = readRecord(await quietStorage.getJson(constants.coinsPrices));
  // Prices without a readable expiry are kept with an empty one. Nothing here compares `expiredAt`
  // with the clock, so the caller may receive outdated prices.
  return isRecord(data) ? { data, expiredAt: readText(expiredAt) ?? '' } : null;
}

export const setCoinsPrices = (prices: StoredCoinPrices) =>
  quietStorage.setJson(constants.coinsPrices, prices);
