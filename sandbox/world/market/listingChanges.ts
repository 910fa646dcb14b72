import { pull, remove, uniq, without } from 'es-toolkit';

import { now } from '../../kit/time.ts';
import { members } from '../members.ts';
import { posts } from '../posts.ts';
import { carts } from './carts.ts';
import type { Listing } from './Listing.ts';
import { orders } from './orders.ts';
import { deletedListings, listings, priceOf } from './products.ts';
import { wishlists } from './wishlists.ts';

type Given = 'id' | 'createdAt' | 'isAdvertise' | 'isActiveToday' | 'isBigBuy';
type Offered = 'productVariantColor' | 'productVariantCombination' | 'reviews';

/** Puts a new product first. */
export function addListing(content: Omit<Listing, Given | Offered>): Listing {
  const listing: Listing = {
    ...content,
    id: Math.max(...[...listings(), ...deletedListings()].map(({ id }) => id)) + 1,
    createdAt: now(),
    isAdvertise: false,
    isActiveToday: false,
    isBigBuy: false,
    productVariantColor: [],
    productVariantCombination: [],
    reviews: [],
  };
  listings().unshift(listing);
  return listing;
}

/** Nobody can buy it any more. Past orders keep it. */
export function deleteListing(listing: Listing) {
  // The first orders and posts are made from what is on sale when they are first read.
  orders();
  posts();
  pull(listings(), [listing]);
  deletedListings().push(listing);
  for (const { id } of members()) {
    remove(carts(id), ({ productId }) => productId === listing.id);
    remove(wishlists(id), ({ productId }) => productId === listing.id);
  }
}

/** What stands for the colour or the size of a combination without one. */
const ABSENT = 'Not';

const present = (values: (string | undefined)[]) =>
  uniq(values.flatMap((value) => (value && value !== ABSENT ? [value] : [])));

/** The colours and sizes that a listing comes in. */
export const optionsOf = ({ productVariantCombination: held }: Listing) => ({
  colors: present(held.map(({ colorValue }) => colorValue)),
  sizes: present(held.map(({ sizeValue }) => sizeValue)),
});

/** Keeps a combination for every pair. A new one starts with the product's price and stock. */
function offer(listing: Listing, colors: string[], sizes: string[]) {
  const held = listing.productVariantCombination;
  const orAbsent = (values: string[]) => (values.length > 0 ? values : [ABSENT]);
  const pairs =
    colors.length + sizes.length > 0
      ? orAbsent(colors).flatMap((colorValue) =>
          orAbsent(sizes).map((sizeValue) => ({ colorValue, sizeValue })),
        )
      : [];
  let lastId = Math.max(listing.id * 100, ...held.map(({ id }) => id));

  listing.productVariantCombination = pairs.map(
    ({ colorValue, sizeValue }) =>
      held.find((variant) => variant.colorValue === colorValue && variant.sizeValue === sizeValue) ?? {
        id: ++lastId,
        colorValue,
        sizeValue,
        status: 'ACTIVE',
        price: priceOf(listing),
        remained: listing.remained,
        Image: listing.gallery[0]?.url,
        productVariantCombinationImage: [],
      },
  );
  listing.productVariantCombinationId = listing.productVariantCombination[0]?.id;
}

/** Adds options, each once. */
export function addVariants(listing: Listing, colors: readonly string[], sizes: readonly string[]) {
  const held = optionsOf(listing);
  offer(listing, uniq([...held.colors, ...colors]), uniq([...held.sizes, ...sizes]));
}

export function removeOption(listing: Listing, option: string) {
  const { colors, sizes } = optionsOf(listing);
  offer(listing, without(colors, option), without(sizes, option));
}
