import { Product } from '@/core/api/Product';
import { isGone } from '@/core/http/isGone';
import { readRecord } from '@/lib/read';
import { useLoad } from '@/lib/useLoad';
import { useOnChange } from '@/lib/useOnChange';
import { askedPrice } from '@/market/product/productRules';
import { readProduct } from '@/market/product/readProduct';
import { cardVariant } from '@/market/product/variantRules';

import type { WishlistEntry } from './WishlistEntry';

type EntryPrice = Pick<WishlistEntry, 'price' | 'productCurrency'>;

/** Of an auction, or of the size and colour that the page opens with. None where these have no price of their own. */
async function fetchOwnPrice(productId: string, signal: AbortSignal): Promise<EntryPrice | null> {
  const answer = await Product.productDetails(productId, { action: false }, signal).catch(
    (error: unknown) => {
      if (!isGone(error)) throw error;
    },
  );
  const product = readProduct(readRecord(answer).productDetails);
  if (!product || !(product.auction || cardVariant(product)?.price)) return null;
  const { price, currency } = askedPrice(product);
  return { price, productCurrency: currency };
}

/**
 * What the entry costs. The heart of a card names neither size nor colour, and the list does not tell what these cost. Each
 * new `readAt` reads it again.
 */
export function useEntryPrice(entry: WishlistEntry, readAt: unknown): EntryPrice {
  const { productId, variant } = entry;
  const { data, renew } = useLoad(productId && !variant ? ['wished-price', productId] : null, (signal) =>
    fetchOwnPrice(productId ?? '', signal),
  );
  useOnChange(readAt, renew);
  return data ?? entry;
}
