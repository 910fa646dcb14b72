import { compact } from 'es-toolkit';

import type { ProductRecord, VariantCombination } from '@/market/product/ProductRecord';
import { isSoldOut, ownPrice, pictureOf } from '@/market/product/productRules';
import { chooseVariant, isGone, type VariantChoice } from '@/market/product/variantRules';

/** The opener's record may be old, so its price comes last; a partner listing's is the retail price, and comes first. */
function fallbackPrice(details: ProductRecord, opener: ProductRecord | undefined): number {
  const openerPrice = opener ? ownPrice(opener) : 0;
  return (details.productData && openerPrice) || ownPrice(details) || openerPrice;
}

function galleryOf(details: ProductRecord, combination: VariantCombination | undefined): string[] {
  const entries = combination?.productVariantCombinationImage ?? details.gallery;
  return entries.length > 0
    ? entries.map(({ url }) => url)
    : compact([combination?.Image ?? pictureOf(details)]);
}

/** What the page shows and sells for the buyer's choice. */
export function offerOf(details: ProductRecord, choice: VariantChoice, opener?: ProductRecord) {
  const variant = chooseVariant(details.productVariantCombination, choice);
  const { combination } = variant;
  return {
    ...variant,
    price: combination?.price || fallbackPrice(details, opener),
    gallery: galleryOf(details, combination),
    stock: combination?.remained ?? details.remained,
    isOutOfStock: isSoldOut(details) || (combination !== undefined && isGone(combination)),
  };
}

export type Offer = ReturnType<typeof offerOf>;
