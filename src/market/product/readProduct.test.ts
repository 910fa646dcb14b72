/*
 * Tests how a raw record is read and what the product rules then make of it: price, cover, store,
 * stock and way of sale. Each row names only the fields that matter to it.
 */
import type { ProductRecord } from './ProductRecord';
import { coverOf, isSoldByCart, isSoldOut, listedPriceText } from './productRules';
import { readProduct } from './readProduct';

/**
 * The id is given to every record, so that a row can leave it out and still be read as a product.
 */
const read = (fields: object) => readProduct({ id: 7, ...fields }) as ProductRecord;

// A price of 0 gives way to the partner's retail price, then to the list price. Among variants the
// sold-out one at 50 is passed over for the one at 60, and a variant priced at 0 falls back to the
// product's 30. An auction shows its current bid before its starting price, in euros even with no
// currency named.
it.each([
  [{ price: 12.5, defaultPrice: 20, currency: 'EUR' }, '€12.50'],
  [{ price: 0, defaultPrice: '25', currency: 'EURO' }, '€25.00'],
  [{ price: 0, productData: { retailPrice: 9 }, defaultPrice: 25 }, '$9.00'],
  [{}, '$0.00'],
  [
    {
      price: 30,
      productVariantCombination: [
        { id: 1, price: 50, remained: 0 },
        { id: 2, price: 60 },
      ],
    },
    '$60.00',
  ],
  [{ price: 30, productVariantCombination: [{ id: 1, price: 0 }] }, '$30.00'],
  [{ price: 30, auction: { startPrice: 30 } }, '€30.00'],
  [{ price: 30, auction: { startPrice: 30, currentBid: 45 } }, '€45.00'],
])('prices %j at %s', (fields, text) => expect(listedPriceText(read(fields))).toBe(text));

// The rows follow the order of fallback: gallery, image, then the partner's pictures. An image may
// be text, an object with a `url`, or come as `imageUrl`.
it.each([
  [{ gallery: [{ url: 'a' }], image: 'b' }, 'a'],
  [{ gallery: [], image: { url: 'b' } }, 'b'],
  [{ imageUrl: 'c' }, 'c'],
  [{ productData: { imageData: { images: [{ url: 'd' }] } } }, 'd'],
])('takes the cover of %j', (fields, url) => expect(coverOf(read(fields))).toBe(url));

it('completes the store link from either half', () => {
  expect(read({ storeId: 3 }).store).toMatchObject({ id: '3', acceptedToken: ['QVR'] });
  expect(read({ store: { id: 4 } }).storeId).toBe('4');
  expect(read({}).store).toBeUndefined();
});

// Only a stock known to be used up counts, so null does not. Being archived outweighs a stock of
// 9, while variants and wholesale listings are not judged by this number.
it.each([
  [{ remained: '0' }, true],
  [{ remained: null }, false],
  [{ remained: 9, status: 'Active' }, false],
  [{ remained: 9, status: 'Archived' }, true],
  [{ remained: 0, productVariantCombination: [{ id: 1 }] }, false],
  [{ remained: 0, bigbuyProductId: 5 }, false],
])('tells whether %j is sold out', (fields, soldOut) => expect(isSoldOut(read(fields))).toBe(soldOut));

it('knows a push pack in any letter case', () => {
  // A product without a `sku` counts as an ordinary one.
  expect([{ sku: 'CQ-Push-1' }, {}].map(read).map(isSoldByCart)).toEqual([false, true]);
});
