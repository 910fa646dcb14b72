/*
 * Holds the chosen view and range of a coin's chart and loads what they need. The price info
 * depends on the coin alone; the price series is fetched for coin and range, while the balance
 * series is computed from the movements without a request of its own.
 */
import { useState } from 'react';

import { Banking } from '@/core/api/Banking';
import { type ChartPoint, getFilteredChartData } from '@/core/format/getFilteredChartData';
import { readList, readNumber, readRecord } from '@/lib/read';
import { useLoad } from '@/lib/useLoad';
import { useOnChange } from '@/lib/useOnChange';
import { readCoinMarketInfo } from '@/money/banking/BankingAsset';
import type { PayTransaction } from '@/money/banking/PayTransaction';

export type ChartView = 'price' | 'balance';

export type CoinMarket = ReturnType<typeof useCoinMarket>;

const FIRST_RANGE_DAYS = 1;

function readPoint(value: unknown): ChartPoint | undefined {
  const [time, price] = readList(value, readNumber);
  // Compared with undefined, so a price of 0 remains a valid point.
  return time === undefined || price === undefined ? undefined : [time, price];
}

/**
 * One id is asked for, so the first entry is the answer; an empty list gives undefined.
 */
const fetchMarket = async (coinId: string) =>
  readList(await Banking.getCoinInfo([coinId]), readCoinMarketInfo)[0];

const fetchPrices = async (coinId: string, days: number) =>
  readList(readRecord(await Banking.getCoinChart(coinId, days)).prices, readPoint);

/** A coin's price, and the series to chart: its past prices or the member's own `movements`. */
export function useCoinMarket(coinId: string, movements: readonly PayTransaction[]) {
  const [{ view, days }, setChoice] = useState<{ view: ChartView; days: number }>({
    view: 'price',
    days: FIRST_RANGE_DAYS,
  });
  const market = useLoad(coinId ? ['coin-market', coinId] : null, () => fetchMarket(coinId));
  // In the balance view the key is null, as it is without a coin id.
  const prices = useLoad(coinId && view === 'price' ? ['coin-prices', coinId] : null, () =>
    fetchPrices(coinId, days),
  );
  // The range is not in the key, so that the old line stays until the new one has arrived.
  useOnChange(days, prices.reload);

  return {
    info: market.data,
    reloadInfo: market.reload,
    series: view === 'price' ? (prices.data ?? []) : getFilteredChartData(movements, days),
    isChartLoading: prices.status === 'loading',
    view,
    days,
    // Changing the view goes back to one day; choosing the current view again keeps the range.
    chooseView: (next: ChartView) => setChoice({ view: next, days: next === view ? days : FIRST_RANGE_DAYS }),
    chooseDays: (next: number) => setChoice({ view, days: next }),
  };
}
