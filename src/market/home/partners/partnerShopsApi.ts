/*
 * Fetches the outside shops with their products, and the outbound address of a single product.
 * Answers are treated as unknown data and read field by field, so the rest of the code meets only
 * the typed shapes declared here. Failed requests are not caught; they reject to the caller.
 */
import { marketApi } from '@/core/http/apiClient';
import { apiPath } from '@/lib/apiPath';
import { readId, readList, readNumber, readRecord, readText } from '@/lib/read';

const LIST_TIMEOUT_MS = 20_000;
const PER_SHOP = 12;

export interface PartnerShopProduct {
  id: string;
  title: string;
  imageUrl?: string;
  /**
   * Optional, and the card then shows no price line.
   */
  price?: number;
  currency?: string;
}

/** A large outside shop. */
export interface PartnerShop {
  /** In capitals. It selects the brand colours. */
  code: string;
  name: string;
  products: PartnerShopProduct[];
}

/**
 * The id is the one field a product cannot do without, since it is the list key and what opens the
 * product. A missing title becomes an empty string.
 */
function readShopProduct(value: unknown): PartnerShopProduct | undefined {
  const { id, title, imageUrl, price, currency } = readRecord(value);
  const productId = readId(id);
  if (!productId) return undefined;
  return {
    id: productId,
    title: readText(title) ?? '',
    imageUrl: readText(imageUrl),
    price: readNumber(price),
    currency: readText(currency),
  };
}

/**
 * A shop without a code yields undefined, as the code is what selects it and its colours. A
 * missing name falls back to the code.
 */
function readShop(value: unknown): PartnerShop | undefined {
  const raw = readRecord(value);
  const code = readText(raw.code);
  return code
    ? { code, name: readText(raw.name) ?? code, products: readList(raw.products, readShopProduct) }
    : undefined;
}

export async function fetchPartnerShops() {
  const { shops, disclosure } = readRecord(
    await marketApi.get('partner-shops', { params: { perShop: PER_SHOP }, timeoutMs: LIST_TIMEOUT_MS }),
  );
  return { shops: readList(shops, readShop), disclosure: readText(disclosure) };
}

/**
 * A POST with an empty body. Undefined means that the server answered without an address, which
 * `openPartnerProduct` tells apart from a rejected request.
 */
export async function fetchOutboundUrl(productId: string): Promise<string | undefined> {
  return readText(
    readRecord(await marketApi.post(apiPath`partner-shops/products/${productId}/open`, {})).url,
  );
}
