import { isRecord, readId, readNumber, readRecord, readText } from '@/lib/read';
import { money } from '@/market/partner/client/partnerPrices';

/** An item of an outside shop. Without an id it can only be opened on the shop's own site. */
export interface TrendingItem {
  id?: string;
  url?: string;
  title: string;
  image?: string;
  shopName: string;
  price?: number;
  currency: string;
  /** The price is a conversion. */
  approx: boolean;
  rating: number;
}

export function readTrendingItem(raw: unknown): TrendingItem | undefined {
  if (!isRecord(raw)) return undefined;
  return {
    id: readId(raw.id),
    url: readText(raw.url) ?? readText(raw.checkoutUrl),
    title: readText(raw.title) ?? '',
    image: readText(raw.image),
    shopName: readText(readRecord(raw.shop).name) ?? '',
    price: readNumber(raw.displayPrice) ?? readNumber(raw.price),
    currency: readText(raw.displayCurrency) ?? readText(raw.currency) ?? 'USD',
    approx: raw.approx === true,
    rating: readNumber(readRecord(raw.rating).value) ?? 0,
  };
}

export function formatTrendingPrice({ price, currency, approx }: TrendingItem): string {
  return price === undefined ? '' : `${approx ? '≈ ' : ''}${money(price, currency)}`;
}
