import { pull, remove } from 'es-toolkit';

import { members } from '../members.ts';
import { carts } from './carts.ts';
import type { Listing } from './Listing.ts';
import { deletedListings, listings, priceOf } from './products.ts';
import { wishlists } from './wishlists.ts';

/** Nobody can buy it any more. Past orders keep it. */
export function deleteListing(listing: Listing) {
  pull(listings(), [listing]);
  deletedListings().push(listing);
  for (const { id } of members()) {
    remove(carts(id), ({ productId }) => productId === listing.id);
    remove(wishlists(id), ({ productId }) => productId === listing.id);
  }
}

/** What stands for the colour or the size of a combination without one. */
const ABSENT = 'Not';

const optionsOf = (values: (string | undefined)[]) =>
  new Set(values.filter((value) => value && value !== ABSENT));

/** Adds colours and sizes, each once, and a combination for every new pair. It starts with the product's price and stock. */
export function addVariants(listing: Listing, colors: readonly string[], sizes: readonly string[]) {
  const held = listing.productVariantCombination;
  const allColors = optionsOf([...held.map(({ colorValue }) => colorValue), ...colors]);
  const allSizes = optionsOf([...held.map(({ sizeValue }) => sizeValue), ...sizes]);
  const pairs = [...(allColors.size > 0 ? allColors : [ABSENT])].flatMap((colorValue) =>
    [...(allSizes.size > 0 ? allSizes : [ABSENT])].map((sizeValue) => ({ colorValue, sizeValue })),
  );
  const lastId = Math.max(listing.id * 100, ...held.map(({ id }) => id));
  let added = 0;

  listing.productVariantCombination = pairs.map(
    ({ colorValue, sizeValue }) =>
      held.find((variant) => variant.colorValue === colorValue && variant.sizeValue === sizeValue) ?? {
        id: lastId + ++added,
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
