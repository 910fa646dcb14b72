import { Product } from '@/core/api/Product';
import { isGone } from '@/core/http/isGone';
import { readRecord } from '@/lib/read';
import { useLoad } from '@/lib/useLoad';
import { useOnChange } from '@/lib/useOnChange';
import { readProduct } from '@/market/product/readProduct';
import { cardVariant } from '@/market/product/variantRules';

import type { WishlistEntry } from './WishlistEntry';

/** Of the size and colour that its page opens with. 0 where these have no price of their own. */
async function fetchVariantPrice(productId: string, signal: AbortSignal): Promise<number> {
  const answer = await Product.productDetails(productId, { action: false }, signal).catch(
    (error: unknown) => {
      if (!isGone(error)) throw error;
    },
  );
  const { productVariantCombination = [] } = readProduct(readRecord(answer).productDetails) ?? {};
  return cardVariant({ productVariantCombination })?.price ?? 0;
}

/**
 * What the entry costs. The heart of a card names neither size nor colour, and the list does not tell what these cost. Each
 * new `readAt` reads it again.
 */
export function useEntryPrice({ productId, variant, price }: WishlistEntry, readAt: unknown): number {
  const { data, renew } = useLoad(productId && !variant ? ['wished-variant', productId] : null, (signal) =>
    fetchVariantPrice(productId ?? '', signal),
  );
  useOnChange(readAt, renew);
  return data || price;
}
