import { createApiClient, type QueryParams } from '@/core/http/apiClient';
import { getCoinsPrices, setCoinsPrices } from '@/core/storage/storedCoinPrices';
import { env } from '@/env';
import { apiPath } from '@/lib/apiPath';
import { isWithin } from '@/lib/isWithin';
import { isRecord, type UnknownRecord } from '@/lib/read';

const OWN_COIN_ID = 'corvanta-coin';
const PRICES_FRESH_MS = 5 * 60_000;
const PRECISION = 6;

const priceService = createApiClient(`${env.cryptoPriceOrigin}/api/v3/`);
const simplePrices = createApiClient(env.cryptoSimplePriceUrl);
const headers = { accept: 'application/json', 'x-cg-demo-api-key': env.cryptoPriceKey };

function getWithKey(path: string, params: QueryParams) {
  return priceService.get(path, { params, headers });
}

function getMarkets(coinIds: readonly string[], currency: string) {
  return getWithKey('coins/markets', {
    vs_currency: currency,
    ids: coinIds.join(','),
    price_change_percentage: '1h',
    precision: PRECISION,
  });
}

function getDailyChart(coinId: string, days: number, currency: string) {
  return getWithKey(apiPath`coins/${coinId}/market_chart`, {
    vs_currency: currency,
    days,
    interval: 'daily',
    precision: PRECISION,
  });
}

export const getCoinInfo = (coinIds: readonly string[]) => getMarkets(coinIds, 'usd');

export const getCoinChart = (coinId: string, days = 1) => getDailyChart(coinId, days, 'usd');

/** @public No screen asks for it at present. */
export const getCoinListMarker = (currency: string) => getMarkets([OWN_COIN_ID], currency);

/** @public No screen asks for it at present. */
export const getCoinHistorical = (currency: string) => getDailyChart(OWN_COIN_ID, 30, currency);

/**
 * `{ usd }` by coin id, for the wallet's whole coin list: one answer is kept for five minutes
 * whatever ids are asked for. Never fails; when the service is down the last known prices stand.
 */
export async function getCoinsPrice(coinIds: readonly string[]): Promise<UnknownRecord> {
  const cached = await getCoinsPrices();
  // A clock that was ahead for a day, and is right again, must not keep the prices of that day.
  const readAt = Date.parse(cached?.expiredAt ?? '') - PRICES_FRESH_MS;
  if (cached && isWithin(readAt, PRICES_FRESH_MS)) return cached.data;

  const params = { vs_currencies: 'usd', ids: coinIds.join(',') };
  try {
    // The key has a quota; without it the service still answers, at a lower rate.
    const answer = await simplePrices
      .get('', { params, headers })
      .catch(() => simplePrices.get('', { params }));
    if (!isRecord(answer)) throw new Error('The price service answered without prices');
    await setCoinsPrices({ data: answer, expiredAt: new Date(Date.now() + PRICES_FRESH_MS).toISOString() });
    return answer;
  } catch {
    return cached?.data ?? {};
  }
}
