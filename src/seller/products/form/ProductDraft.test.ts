/*
 * Tests how a product becomes a draft, how the draft is checked and how it is turned into the form
 * that is sent, for new and for changed products. It also covers which sizes a category name leads
 * to. Most cases start from `FULL` or `PRODUCT` and change only the fields they are about.
 */
import { pickBy } from 'es-toolkit';

import type { SellerProduct } from '@/seller/products/SellerProduct';

import { apparelKind, sizeSetFor } from './apparel';
import { formOf, problemsOf, type ProductDraft, startDraft } from './ProductDraft';

const PICKED = { url: '', path: 'file:///a.png', mime: 'image/png' };

/**
 * A draft with nothing wrong in it, on which the cases below build. The two prices are equal on
 * purpose, one with a comma and one with a point: 12.50 is just not above 12,5, while 12.51 is.
 */
const FULL: ProductDraft = {
  ...startDraft(undefined, 7),
  gallery: [PICKED],
  name: 'Mug',
  description: 'Blue',
  defaultPrice: '12,5',
  price: '12.50',
  costPerItem: '0.50',
  total: '3',
  sku: 'M-1',
  packageSize: 'S',
  weightMax: 1,
  status: 'Active',
  categoryId: '4',
  condition: 'New',
};

/**
 * Holds only the fields that the stock and media cases need, hence the cast. The figures add up:
 * 10 in total, 6 sold and 4 left.
 */
const PRODUCT = {
  id: '9',
  total: 10,
  remained: 4,
  sold: 6,
  gallery: [{ id: '31', url: 'https://a/b.jpg', type: 'IMAGE' }],
} as SellerProduct;

// The first row shows that `FULL` has no problems, so what later rows report comes from their
// changes. Emptying the full price also makes the sale price too high, because 12.50 is then
// compared with 0.
test.each<[Partial<ProductDraft>, object]>([
  [{}, {}],
  [
    { name: ' ', description: '' },
    { name: 'needed', description: 'needed' },
  ],
  [
    { gallery: [], defaultPrice: '' },
    { gallery: 'needed', defaultPrice: 'needed', price: 'saleTooHigh' },
  ],
  [{ defaultPrice: '1.200', price: '' }, { defaultPrice: 'unclear' }],
  [{ costPerItem: '1.2.3' }, { costPerItem: 'needed' }],
  [
    { packageSize: '', weightMax: undefined },
    { packageSize: 'needed', weight: 'needed' },
  ],
  [{ isDigital: true, packageSize: '', weightMax: undefined }, {}],
  [{ price: '12.51' }, { price: 'saleTooHigh' }],
])('finds what is wrong with %j', (changes, problems) => {
  // `problemsOf` has a key for every field, undefined where all is well. Those are dropped, so a
  // row lists just its problems and fails on an unexpected one.
  expect(pickBy(problemsOf({ ...FULL, ...changes }), Boolean)).toEqual(problems);
});

it('lets a quick listing change without the description that it never had', () => {
  const bare = { ...FULL, description: '' };
  // The same empty description is checked against two opened forms. It is needed where there was a
  // text before, and passes where there was none.
  expect([FULL, bare].map((opened) => problemsOf(bare, opened).description)).toEqual(['needed', undefined]);
});

it('sends a new product in full, and a digital one without its parcel', () => {
  expect(formOf(FULL, 'EURO')).toMatchObject({
    defaultPrice: '12.5',
    costPerItem: '0.5',
    storeId: '7',
    remained: '3',
    sold: 0,
    weight: 1,
    images: [{ uri: 'file:///a.png', type: 'image/png', name: 'media_0.png' }],
  });
  // An empty sale price is sent as "0", which `startDraft` reads back as no price.
  const digital = formOf({ ...FULL, isDigital: true, price: '' }, 'USD');
  expect(digital).toMatchObject({ shipping: 'Digital', price: '0' });
  expect(digital).not.toHaveProperty('packageSize');
});

it('keeps what is sold through an edit, and moves what is left with the total', () => {
  // One stored image and one newly picked. The stored one is kept by its id and only the picked
  // one is uploaded, numbered from 0 among the uploads.
  const edited = { ...FULL, gallery: [...PRODUCT.gallery, PICKED] };
  expect(formOf({ ...edited, total: '10' }, 'EURO', PRODUCT)).toMatchObject({
    sold: 6,
    remained: 4,
    imageIds: '31',
    images: [{ name: 'media_0.png' }],
  });
  // Two more in total means two more left: 4 + 12 - 10 = 6. A total of 1 would give 4 + 1 - 10 =
  // -5, which is held at 0.
  expect(formOf({ ...edited, total: '12' }, 'EURO', PRODUCT).remained).toBe(6);
  expect(formOf({ ...edited, total: '1' }, 'EURO', PRODUCT).remained).toBe(0);
  expect(formOf({ ...edited, gallery: [PICKED] }, 'EURO', PRODUCT).imageIds).toBeUndefined();
  // The server keeps what is left out.
  expect(formOf({ ...edited, brand: ' ' }, 'EURO', { ...PRODUCT, brand: 'Halden' }).brand).toBe('');
});

it('opens a product without values that it does not have', () => {
  expect(startDraft({ ...PRODUCT, price: 0, shipping: 'No', packageSize: 'm' })).toMatchObject({
    price: '',
    costPerItem: '',
    isDigital: true,
    packageSize: 'M',
    total: '10',
  });
  // A quick listing: its new full price is what buyers then pay.
  expect(startDraft({ ...PRODUCT, price: 45, defaultPrice: 45 })).toMatchObject({
    price: '',
    defaultPrice: '45',
  });
});

// The second row names both shorts and shirts and must come out as pants. Names that fit no kind,
// and a missing name, give undefined and an empty set of sizes.
test.each([
  ['Shorts', 'pants', 21],
  ['Beach shorts and shirts', 'pants', 21],
  ['Scarpe', 'shoes', 13],
  ['Watches', 'accessories', 4],
  ['Tank top', 'clothing', 13],
  ['Handbags', undefined, 0],
  ['Electronics', undefined, 0],
  [undefined, undefined, 0],
])('%s come in sizes of %s', (name, kind, count) => {
  expect(apparelKind(name)).toBe(kind);
  expect(sizeSetFor(apparelKind(name))).toHaveLength(count);
});
