import { compact, uniq, uniqBy } from 'es-toolkit';

import type { ProductRecord, VariantCombination } from '@/market/product/ProductRecord';
import { displayedPrice, isSoldOut, pictureOf } from '@/market/product/productRules';

/** What the buyer tapped. The colour is in lower case. */
export interface VariantChoice {
  color?: string;
  size?: string;
}

const colorOf = ({ colorValue }: VariantCombination) => colorValue?.toLowerCase();
const isGone = ({ remained }: VariantCombination) => remained !== undefined && remained <= 0;

/** The choice stands while the product offers it. Otherwise: the first colour, and its first size in stock. */
function chooseVariant(combinations: VariantCombination[], choice: VariantChoice) {
  const colors = uniqBy(
    compact(combinations.map(({ colorValue }) => colorValue)).map((label) => ({
      label,
      value: label.toLowerCase(),
    })),
    ({ value }) => value,
  );
  const color = (colors.find(({ value }) => value === choice.color) ?? colors[0])?.value;
  const inColor = combinations.filter((combination) => colorOf(combination) === color);
  const sizes = uniq(compact(inColor.map(({ sizeValue }) => sizeValue))).map((size) => ({
    label: size,
    value: size,
  }));
  const combination =
    inColor.find(({ sizeValue }) => choice.size && sizeValue === choice.size) ??
    inColor.find((other) => !isGone(other)) ??
    inColor[0];
  return { colors, color, sizes, size: combination?.sizeValue, combination };
}

/** The opener's record may be old, so its price comes last; a partner listing's is the retail price, and comes first. */
function fallbackPrice(details: ProductRecord, opener: ProductRecord | undefined): number {
  const openerPrice = opener ? displayedPrice(opener) : 0;
  return (details.productData && openerPrice) || displayedPrice(details) || openerPrice;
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
