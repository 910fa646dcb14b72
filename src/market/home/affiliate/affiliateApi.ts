/*
 * Requests partner shops and their products from the market API. The requests go through `get`,
 * which sets the timeout and unwraps the answer, and then through readers that build typed values
 * field by field, so that callers don't handle raw JSON. List requests hand their reader to
 * `readList`, while the single-product request throws when its answer holds no usable product.
 */
import { marketApi, type QueryParams } from '@/core/http/apiClient';
import { apiPath } from '@/lib/apiPath';
import { readId, readList, readNumber, readRecord, readText, unwrapData } from '@/lib/read';
import { deviceCountry } from '@/money/region/regionStore';

const TIMEOUT_MS = 20_000;
const PAGE_SIZE = 30;
const PER_PARTNER = 12;

/** A product of an outside shop. */
export interface AffiliateDeal {
  id: string;
  title: string;
  partner: { name: string; slug: string };
  imageUrl?: string;
  price?: number;
  oldPrice?: number;
  currency?: string;
  discountPercent: number;
  inStock: boolean;

  /** This and what follows come only with a single product. */
  buyUrl?: string;
  brand?: string;
  description?: string;
  /** 0 is free delivery. */
  deliveryCost?: number;
  priceUpdatedAt?: string;
}

export interface AffiliatePartner {
  slug: string;
  name: string;
  products: AffiliateDeal[];
}

/**
 * Only the id is required: without it there is nothing to open or to key a card by, and the result
 * is undefined. A missing title or partner name becomes empty and a missing discount 0, while an
 * unknown price stays undefined so that it isn't taken for 0. A product is in stock only when the
 * answer says exactly `true`.
 */
function readDeal(value: unknown): AffiliateDeal | undefined {
  const raw = readRecord(value);
  const id = readId(raw.id);
  if (!id) return undefined;
  const partner = readRecord(raw.partner);
  return {
    id,
    title: readText(raw.title) ?? '',
    partner: { name: readText(partner.name) ?? '', slug: readText(partner.slug) ?? '' },
    imageUrl: readText(raw.imageUrl),
    price: readNumber(raw.price),
    oldPrice: readNumber(raw.oldPrice),
    currency: readText(raw.currency),
    discountPercent: readNumber(raw.discountPercent) ?? 0,
    inStock: raw.inStock === true,
    buyUrl: readText(raw.buyUrl),
    brand: readText(raw.brand),
    description: readText(raw.description),
    deliveryCost: readNumber(raw.deliveryCost),
    priceUpdatedAt: readText(raw.priceUpdatedAt),
  };
}

/**
 * Accepts two letters in either case, so "de" gives "DE". Null, an empty code or a longer one such
 * as "DEU" falls back to the device's country, and to Italy when that is unknown.
 */
export const affiliateCountry = (code: string | null | undefined) =>
  code && /^[a-z]{2}$/i.test(code) ? code.toUpperCase() : (deviceCountry() ?? 'IT');

const get = async (path: string, params: QueryParams) =>
  unwrapData(await marketApi.get(path, { params, timeoutMs: TIMEOUT_MS }));

function readDealPage(answer: unknown) {
  const { items, total, partner } = readRecord(answer);
  return {
    items: readList(items, readDeal),
    total: readNumber(total) ?? 0,
    partnerName: readText(readRecord(partner).name),
  };
}

/**
 * A partner without a slug is unusable, since the slug selects it and addresses its products. A
 * missing name is replaced by the slug.
 */
function readPartner(value: unknown): AffiliatePartner | undefined {
  const raw = readRecord(value);
  const slug = readText(raw.slug);
  return slug
    ? { slug, name: readText(raw.name) ?? slug, products: readList(raw.products, readDeal) }
    : undefined;
}

export async function affiliatePartners(country: string): Promise<AffiliatePartner[]> {
  const answer = await get('affiliate/partners', { country, perPartner: PER_PARTNER });
  return readList(readRecord(answer).partners, readPartner);
}

export async function affiliateSearch({
  deals,
  ...params
}: {
  q: string;
  country: string;
  limit: number;
  deals?: boolean;
}) {
  return readDealPage(await get('affiliate/search', { ...params, deals: deals ? 1 : undefined }));
}

export async function affiliatePartnerProducts(
  slug: string,
  { q, deals, page }: { q?: string; deals?: boolean; page: number },
) {
  // An empty search text is turned into undefined, the same as no search.
  return readDealPage(
    await get(apiPath`affiliate/partners/${slug}/products`, {
      q: q || undefined,
      deals: deals ? 1 : undefined,
      page,
      limit: PAGE_SIZE,
    }),
  );
}

export async function affiliateProduct(id: string | number, country: string): Promise<AffiliateDeal> {
  const deal = readDeal(await get(apiPath`affiliate/products/${id}`, { s: 'app', c: country }));
  if (!deal) throw new Error('The answer holds no product');
  return deal;
}
