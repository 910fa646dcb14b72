import { xorBy } from 'es-toolkit';

import { Product } from '@/core/api/Product';
import { Stores } from '@/core/api/Stores';
import { shopPriceText } from '@/core/format/money/shopPrices';
import { cutText } from '@/lib/cutText';
import { readId, readList, readNumber, readRecord, readText } from '@/lib/read';
import { displayedPrice } from '@/market/product/productRules';
import { readProduct } from '@/market/product/readProduct';
import type { PostProduct } from '@/social/post/Post';

const MAX_TAGGED_PRODUCTS = 5;
const MAX_NAME_LENGTH = 160;
const PRODUCTS_OFFERED = 50;

function toTagged(value: unknown): PostProduct | undefined {
  const product = readRecord(value);
  const id = readNumber(product.id);
  const listed = readProduct(value);
  if (!id || !listed) return undefined;
  return {
    id: String(id),
    name: cutText(readText(product.name) ?? '', MAX_NAME_LENGTH),
    price: displayedPrice(listed),
    currency: readText(product.currency) ?? 'EURO',
    image:
      readText(readRecord(product.image).url ?? product.image) ??
      readText(readList(product.gallery, readRecord)[0]?.url),
  };
}

/** One product too many is refused without a word. */
export function withToggled(chosen: PostProduct[], product: PostProduct): PostProduct[] {
  return xorBy(chosen, [product], ({ id }) => id).slice(0, MAX_TAGGED_PRODUCTS);
}

export function priceText({ price = 0, currency = '' }: PostProduct): string {
  const amount = readNumber(price);
  return amount === undefined ? `${price} ${currency}`.trim() : shopPriceText(amount, currency);
}

export async function fetchOwnStores() {
  return readList(readRecord(await Stores.list()).items, (value) => {
    const store = readRecord(value);
    const id = readId(store.id);
    return id ? { id, name: readText(store.name) ?? '' } : undefined;
  });
}

export async function fetchTaggableProducts(storeId: string): Promise<PostProduct[]> {
  const answer = await Product.getProductsList({ storeId, page: 1, limit: PRODUCTS_OFFERED });
  return readList(readRecord(answer).items, toTagged);
}
