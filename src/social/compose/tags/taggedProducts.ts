/*
 * Reads the member's stores and their products from the API into the small shape that a post
 * carries, and holds the rules for choosing among them. Rows pass through `toTagged`, which
 * refuses what it can't read, before a page reaches the caller. `withToggled` and `priceText` then
 * work on those products without any request.
 */
import { compact, xorBy } from 'es-toolkit';

import { Product } from '@/core/api/Product';
import { Stores } from '@/core/api/Stores';
import { shopPriceText } from '@/core/format/money/shopPrices';
import type { Page } from '@/lib/createPager';
import { cutText } from '@/lib/cutText';
import { readId, readList, readNumber, readRecord, readRows, readText } from '@/lib/read';
import { displayedPrice } from '@/market/product/productRules';
import { readProduct } from '@/market/product/readProduct';
import type { PostProduct } from '@/social/post/Post';

const MAX_TAGGED_PRODUCTS = 5;
const MAX_NAME_LENGTH = 160;
const PAGE_SIZE = 50;

function toTagged(value: unknown): PostProduct | undefined {
  const product = readRecord(value);
  const id = readNumber(product.id);
  const listed = readProduct(value);
  // An id of 0 is refused like a missing one.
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
  // `xorBy` takes the product out if its id is already chosen and otherwise appends it. With five
  // chosen, a new one lands in sixth place and the slice cuts it off, while a tap on a chosen one
  // still removes it.
  return xorBy(chosen, [product], ({ id }) => id).slice(0, MAX_TAGGED_PRODUCTS);
}

export function priceText({ price = 0, currency = '' }: PostProduct): string {
  // A price that is no number is shown as it came, followed by its currency.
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

export async function fetchTaggableProducts(storeId: string, page: number): Promise<Page<PostProduct>> {
  const answer = await Product.getProductsList({ storeId, page, limit: PAGE_SIZE });
  // `hasMore` counts the rows before `compact`: 50 rows of which 2 are unreadable give 48 items
  // and still promise another page.
  const rows = readRows(readRecord(answer).items, toTagged);
  return { items: compact(rows), hasMore: rows.length === PAGE_SIZE };
}
