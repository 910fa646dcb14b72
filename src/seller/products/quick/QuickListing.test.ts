/*
 * Checks the rules of the quick listing without drawing a page: when it is filled in, which
 * buy-now prices are refused, what the product form contains and which store is taken. The cases
 * vary one complete listing and four stores.
 */
import { readStores } from '@/market/store/StoreRecord';

import { isFilled, listingStore, NEW_LISTING, priceProblems, quickForm } from './QuickListing';

/**
 * The spaces around the name and the decimal comma are there on purpose, since `quickForm` has to
 * tidy both.
 */
const FULL = {
  ...NEW_LISTING,
  photos: [{ url: '', path: 'file:///a.png', mime: 'image/png' }],
  name: ' Table ',
  price: '12,50',
  categoryId: '1',
};
const AUCTION = { ...FULL, isAuction: true };

// "1.200" counts as filled in because it is merely unclear, and `priceProblems` reports it later.
// "12.5.0" and "0" give no price above zero.
test.each([
  [FULL, true],
  [{ ...FULL, price: '1.200' }, true],
  [{ ...FULL, price: '12.5.0' }, false],
  [{ ...FULL, price: '0' }, false],
  [{ ...FULL, photos: [] }, false],
])('knows when a quick listing is filled in, case %#', (listing, answer) =>
  expect(isFilled(listing)).toBe(answer),
);

// The start price "12,50" equals "12.5", and an equal price is too low, while "13" passes. Without
// auctions the same "12.5" is no problem, and neither is an empty field.
test.each([
  [{ ...FULL, price: '1.200' }, true, undefined],
  [{ ...AUCTION, buyNowPrice: '12.5' }, true, 'buyNowTooLow'],
  [{ ...AUCTION, buyNowPrice: '0' }, true, 'buyNowTooLow'],
  [{ ...AUCTION, buyNowPrice: '12.5' }, false, undefined],
  [{ ...AUCTION, buyNowPrice: '1.250' }, true, 'priceUnclear'],
  [{ ...AUCTION, buyNowPrice: '13' }, true, undefined],
])('wants more for buying now than for the start, case %#', (listing, hasAuctions, problem) =>
  expect(priceProblems(listing, hasAuctions).buyNowPrice).toBe(problem),
);

it('fills in a whole product, for a store or for the member alone', () => {
  const personal = quickForm(AUCTION, { hasAuctions: true });
  expect(personal).toMatchObject({
    name: 'Table',
    price: '12.5',
    costPerItem: '12.5',
    startPrice: '12.5',
    auctionDurationDays: '7',
    buyNowPrice: undefined,
    personalListing: 'true',
    images: [{ name: 'media_0.png' }],
  });
  expect(personal).not.toHaveProperty('storeId');
  // The listing still says `isAuction`, but without the feature the auction fields are left out.
  const inStore = quickForm(AUCTION, { storeId: '4', hasAuctions: false });
  expect(inStore).toMatchObject({ storeId: '4' });
  expect(inStore).not.toHaveProperty('isAuction');
});

const home = { address: 'Via Roma 1' };
const CLOSED = { id: 1, status: 'Close', StoreAddress: home };
const IN_REVIEW = { id: 2, status: 'Active', isverifyByAdmin: false, StoreAddress: home };
const HOMELESS = { id: 3, status: 'Active', isverifyByAdmin: true };
/**
 * Has no `isverifyByAdmin` at all and still counts as on the market, unlike `IN_REVIEW`, where it
 * is false.
 */
const READY = { id: 4, status: 'Active', StoreAddress: home };

// Store 4 wins over the earlier 3 because it has an address. Without it 3 is taken, being on the
// market, and if none is, simply the first. The numeric ids come out as text.
test.each([
  [[CLOSED, IN_REVIEW, HOMELESS, READY], '4'],
  [[CLOSED, IN_REVIEW, HOMELESS], '3'],
  [[CLOSED, IN_REVIEW], '1'],
  [[], undefined],
])('takes the store that can sell it, case %#', (stores, id) =>
  expect(listingStore(readStores(stores))?.id).toBe(id),
);
