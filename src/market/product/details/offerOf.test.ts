/*
 * Checks which variant, price and stock state `offerOf` gives for a buyer's choice. Records go
 * through `readProduct` first, so the cases start from raw server fields.
 */
import type { ProductRecord } from '@/market/product/ProductRecord';
import { readProduct } from '@/market/product/readProduct';

import { offerOf } from './offerOf';

const product = (fields: object) => readProduct({ id: 1, ...fields }) as ProductRecord;

/**
 * Covers the awkward cases together: a variant without a colour, one colour in two spellings, a
 * sold-out size, and one variant with its own price.
 */
const shirt = product({
  defaultPrice: 30,
  productVariantCombination: [
    { id: 1, colorValue: '', sizeValue: 'S' },
    { id: 2, colorValue: 'Red', sizeValue: 'S', remained: 0 },
    { id: 3, colorValue: 'red', sizeValue: 'M' },
    { id: 4, colorValue: 'Blue', sizeValue: 'L', price: 34 },
  ],
});

// Red in S stays selected though sold out, while blue in M moves to variant 4, the only blue one,
// at its own price of 34. With no choice, or with green, variant 3 is sold at the default price of
// 30.
it.each([
  ['nothing', {}, '3', 30, false],
  ['a sold-out size', { color: 'red', size: 'S' }, '2', 30, true],
  ['a size that the colour lacks', { color: 'blue', size: 'M' }, '4', 34, false],
  ['a colour no longer offered', { color: 'green' }, '3', 30, false],
])('with %s chosen, sells the right variant', (_case, choice, id, price, isOutOfStock) => {
  expect(offerOf(shirt, choice)).toMatchObject({
    colors: [{ value: 'red' }, { value: 'blue' }],
    combination: { id },
    price,
    isOutOfStock,
  });
});

it('opens with a colour that is in stock, and with the first where none is', () => {
  // `left` is the stock of blue; red has none in either case.
  const offerWith = (left: number) =>
    offerOf(
      product({
        productVariantCombination: [
          { id: 1, colorValue: 'Red', remained: 0 },
          { id: 2, colorValue: 'Blue', remained: left },
        ],
      }),
      {},
    );
  expect(offerWith(1)).toMatchObject({ color: 'blue', isOutOfStock: false });
  expect(offerWith(0)).toMatchObject({ color: 'red', isOutOfStock: true });
});

// The opener costs 20 in each case. A loaded price of 0 counts as unset, so 12 comes from
// `defaultPrice`; with `productData` present, the opener's 20 wins over the loaded 12.
it.each([
  ['the loaded price over the opener’s', { price: 0, defaultPrice: 12 }, 12],
  ['the opener’s when none was loaded', {}, 20],
  ['the opener’s for a partner listing', { price: 12, productData: {} }, 20],
])('shows %s', (_case, loaded, price) => {
  expect(offerOf(product(loaded), {}, product({ price: 20 })).price).toBe(price);
});

it('sells no variant of what its seller has taken off sale', () => {
  expect(offerOf({ ...shirt, status: 'Archived' }, {})).toMatchObject({ isOutOfStock: true });
});
