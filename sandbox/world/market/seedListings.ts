/*
 * Builds the starting listings from rows of data. Each row becomes an ordinary active product,
 * then the change that `specialListings` has for its id, if there is one, is laid over it. Drafts
 * are built the same way but get no such change. Gallery pictures are turned into stored media
 * last, so pictures that a change added are covered as well.
 */
import { scatter } from '../../kit/seeding.ts';
import { ago } from '../../kit/time.ts';
import { type PhotoName, type ProductName, PRODUCTS } from '../../media/catalogue.ts';
import { photo, productPhoto } from '../media.ts';
import { categoryNamed } from './categories.ts';
import type { Listing } from './Listing.ts';
import { storedMedium } from './listingMedia.ts';
import { DRAFT_ROWS, LISTING_ROWS, type ListingRow } from './listingRows.ts';
import { seedReviews } from './reviews.ts';
import { specialListings } from './specialListings.ts';
import { getStore } from './stores.ts';

const isProductPicture = (name: string): name is ProductName => name in PRODUCTS;
const pictureUrl = (name: ProductName | PhotoName) =>
  (isProductPicture(name) ? productPhoto(name) : photo(name)).url;

/**
 * `index` sets the age: the fourth row, index 3, was created 2 + 3 * 7 = 23 hours ago, so rows run
 * from newest to oldest.
 */
function ordinaryListing(
  [id, name, picture, storeId, categoryName, defaultPrice, price = 0]: ListingRow,
  index: number,
): Listing {
  const store = getStore(storeId);
  const category = categoryNamed(categoryName);
  const sold = scatter(name, 0, 140);
  const remained = scatter(id, 6, 40);
  // `total` is the sum of sold and remaining. The cost is 40 percent of the default price, rounded
  // to cents: 49.99 gives 1999.6, then 2000, then 20.
  return {
    id,
    name,
    description: `${name} from ${store.name} in ${store.city}. Checked and packed by hand, with free returns for 30 days.`,
    sku: `SKU-${id}`,
    status: 'Active',
    condition: 'New',
    brand: store.name,
    categoryId: category.id,
    category,
    createdAt: ago({ hours: 2 + index * 7 }),
    isverifyByAdmin: true,
    isAdvertise: false,
    isActiveToday: false,
    isBigBuy: false,
    storeId,
    price,
    defaultPrice,
    costPerItem: Math.round(defaultPrice * 40) / 100,
    currency: ['US', 'GB'].includes(store.country.code) ? 'USD' : 'EURO',
    total: sold + remained,
    remained,
    sold,
    gallery: [{ url: pictureUrl(picture) }],
    productVariantColor: [],
    productVariantCombination: [],
    shipping: 'Yes',
    packageSize: 'M',
    weightMin: 1,
    weightMax: 2,
    weight: 2,
    units: { weight: 'kg' },
    reviews: seedReviews(id, storeId),
  };
}

export function seedListings(): Listing[] {
  const changes = specialListings();
  // The change reads the ordinary values before they are overwritten. An id without one yields
  // undefined, which `Object.assign` skips, whereas a field set to undefined does clear the
  // listing's.
  const shown = LISTING_ROWS.map(ordinaryListing).map((listing) =>
    Object.assign(listing, changes[listing.id]?.(listing)),
  );
  // Counting on from the shown rows makes the drafts older than all of them.
  const drafts = DRAFT_ROWS.map((row, index): Listing => ({
    ...ordinaryListing(row, shown.length + index),
    status: 'Draft',
    sold: 0,
    reviews: [],
  }));
  return [...shown, ...drafts].map((listing) => ({
    ...listing,
    gallery: listing.gallery.map(({ url }) => storedMedium(url)),
  }));
}
