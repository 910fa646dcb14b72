import { compact, sumBy, uniq, uniqBy } from 'es-toolkit';

import { shopPriceText } from '@/core/format/money/shopPrices';

import type { ProductRecord, VariantCombination } from './ProductRecord';

/** What the buyer tapped. The colour is in lower case. */
export interface VariantChoice {
  color?: string;
  size?: string;
}

/** Sellers pick most colours on a wheel, which gives them no name. Show them by `withColors`. */
export const isColorCode = (color: string) => /^#[\da-f]{6}$/i.test(color);

type Offered = Pick<ProductRecord, 'productVariantCombination'>;

const colorOf = ({ colorValue }: VariantCombination) => colorValue?.toLowerCase();
export const isGone = ({ remained }: VariantCombination) => remained !== undefined && remained <= 0;

/** The choice stands while the product offers it. Otherwise: the first colour in stock, and its first size in stock. */
export function chooseVariant(combinations: VariantCombination[], choice: VariantChoice = {}) {
  const colors = uniqBy(
    compact(combinations.map(({ colorValue }) => colorValue)).map((label) => ({
      label,
      value: label.toLowerCase(),
    })),
    ({ value }) => value,
  );
  const inStock = combinations.find((combination) => combination.colorValue && !isGone(combination));
  const color =
    colors.find(({ value }) => value === choice.color)?.value ??
    (inStock && colorOf(inStock)) ??
    colors[0]?.value;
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

/** What the button of a card adds: what its list preselects, or else the first in stock. */
export function cardVariant({
  productVariantCombination: variants,
  productVariantCombinationId: preselectedId,
}: Offered & Pick<ProductRecord, 'productVariantCombinationId'>) {
  const preselected = variants.find(({ id }) => id === preselectedId) ?? chooseVariant(variants).combination;
  return [preselected, ...variants].find((variant) => variant && !isGone(variant)) ?? preselected;
}

/** Each size and colour has a price of its own, so that nobody pays the product's. */
export const hasVariantPrices = ({ productVariantCombination: variants }: Offered) =>
  variants.length > 0 && variants.every(({ price }) => price);

/** Each size and colour is counted by itself, so that the product's stock counts for nobody. */
export const hasVariantStock = ({ productVariantCombination: variants }: Offered) =>
  variants.length > 0 && variants.every(({ remained }) => remained !== undefined);

/** How many can be sold, of all sizes and colours together. Missing when the stock is not tracked. */
export const stockLeft = (product: Offered & Pick<ProductRecord, 'remained'>) =>
  hasVariantStock(product)
    ? sumBy(product.productVariantCombination, ({ remained = 0 }) => Math.max(0, remained))
    : product.remained;

/** What the sizes and colours cost: the lowest and the highest price, or the one that all have. */
export function variantPrices({ productVariantCombination }: Offered) {
  const prices = productVariantCombination.map(({ price = 0 }) => price);
  return uniq([Math.min(...prices), Math.max(...prices)]);
}

/** "€50.00", or "€50.00–€60.00". */
export const variantPriceText = (product: ProductRecord) =>
  variantPrices(product)
    .map((price) => shopPriceText(price, product.currency))
    .join('–');
