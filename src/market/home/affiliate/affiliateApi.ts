import { marketApi } from '@/core/http/apiClient';
import { readId, readList, readNumber, readRecord, readText, unwrapData } from '@/lib/read';
import { deviceCountry } from '@/money/region/regionStore';

const TIMEOUT_MS = 20_000;

/** A product of an outside shop. @provisional Only what the search shows. */
export interface AffiliateDeal {
  id: string;
  title: string;
  partner: { name: string };
  imageUrl?: string;
  price?: number;
  currency?: string;
}

function readDeal(value: unknown): AffiliateDeal | undefined {
  const raw = readRecord(value);
  const id = readId(raw.id);
  if (!id) return undefined;
  return {
    id,
    title: readText(raw.title) ?? '',
    partner: { name: readText(readRecord(raw.partner).name) ?? '' },
    imageUrl: readText(raw.imageUrl),
    price: readNumber(raw.price),
    currency: readText(raw.currency),
  };
}

export const affiliateCountry = (code: string | null | undefined) =>
  code && /^[a-z]{2}$/i.test(code) ? code.toUpperCase() : (deviceCountry() ?? 'IT');

export async function affiliateSearch(params: { q: string; country: string; limit: number }) {
  const { items, total } = readRecord(
    unwrapData(await marketApi.get('affiliate/search', { params, timeoutMs: TIMEOUT_MS })),
  );
  return { items: readList(items, readDeal), total: readNumber(total) ?? 0 };
}
