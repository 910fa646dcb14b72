import { pick } from 'es-toolkit';

import { createRecordChanges } from '@/lib/createRecordChanges';
import { nextMoment } from '@/lib/moments';

import { fetchProduct, type SellerProduct } from './SellerProduct';

/** What the seller did to products, for every list of theirs. */
export const productChanges = createRecordChanges<SellerProduct>();

/** When that answer was asked for of which each product's sizes and colours are. */
const variantsAskedAt = new Map<string, number>();

/** Reads a product, and brings its sizes and colours up to date wherever they are summed up. */
export async function fetchWithVariants(id: string) {
  const askedAt = nextMoment();
  const read = await fetchProduct(id);
  // An earlier answer may come later.
  if (askedAt > (variantsAskedAt.get(id) ?? 0)) {
    variantsAskedAt.set(id, askedAt);
    productChanges.note(id, pick(read, ['productVariantCombination']));
  }
  return read;
}
