import type { ProductRecord } from '@/market/product/ProductRecord';
import { isReviewed, productKeyOf } from '@/market/product/productRules';

export const WALL_COLUMNS = 3;
const PRODUCTS_PER_AD = 6;

export interface WallCell {
  product: ProductRecord;
  /** The ad under the product, in the same column. */
  adSlot?: number;
}

/**
 * Cell i belongs in column i mod 3. A repeated product keeps its first place and its last record.
 * Every sixth product completes a row, and is followed by an ad, in each column by turns.
 */
export function layOutWall(...lists: (readonly ProductRecord[] | undefined)[]): WallCell[] {
  const byKey = new Map(
    lists.flatMap((list) => list ?? []).map((product) => [productKeyOf(product), product]),
  );
  const products = [...byKey.values()].filter(isReviewed);

  return products.map((product, index) => {
    const slot = Math.floor(index / PRODUCTS_PER_AD);
    const end = (slot + 1) * PRODUCTS_PER_AD;
    const hasAd = end <= products.length && index === end - WALL_COLUMNS + (slot % WALL_COLUMNS);
    return hasAd ? { product, adSlot: slot } : { product };
  });
}
