/*
 * Fetches the trending items for the device's country and a language, and keeps the last list in
 * memory for half an hour. A failed request throws and leaves the kept list alone.
 */
import { marketApi } from '@/core/http/apiClient';
import { toServerLang } from '@/i18n/languages';
import { createAccountStore } from '@/lib/createAccountStore';
import { readList, readRecord, unwrapData } from '@/lib/read';
import { deviceCountry } from '@/money/region/regionStore';

import { readTrendingItem, type TrendingItem } from './TrendingItem';

const TIMEOUT_MS = 45_000;
const FRESH_FOR_MS = 30 * 60_000;
/**
 * Stands in when the device's country is not known.
 */
const WORLDWIDE = 'WW';

/** The list is the same for every member, so it outlives a change of account. */
const cache = createAccountStore<{ key: string; storedAt: number; items: TrendingItem[] } | null>(() => null);

export async function getShopifyTrending(lang = 'en'): Promise<TrendingItem[]> {
  const country = deviceCountry() ?? WORLDWIDE;
  // One entry is kept, so "WW|en" replaces "WW|cn" and switching back asks again.
  const key = `${country}|${lang}`;
  const cached = cache.get();
  if (cached?.key === key && Date.now() - cached.storedAt < FRESH_FOR_MS) return cached.items;

  const params = { country, lang: toServerLang(lang) };
  const answer = await marketApi.get('shopify-catalog/trending', { params, timeoutMs: TIMEOUT_MS });
  const items = readList(readRecord(unwrapData(answer)).items, readTrendingItem);
  // An empty list is returned but not kept, so the next call retries.
  if (items.length > 0) cache.set({ key, storedAt: Date.now(), items });
  return items;
}
