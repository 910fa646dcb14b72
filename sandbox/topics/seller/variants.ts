/*
 * Lets a store's team manage a listing's colours and sizes, and the price, stock, pictures and
 * status of their combinations. Every route first goes through managedListing, which ties the
 * product to its store and checks the caller there. Options are added or removed as plain texts,
 * while a combination is found by its number and edited in place.
 */
import { found, refuse } from '../../kit/refuse.ts';
import { market } from '../../kit/routes.ts';
import { addVariants, optionsOf, removeOption } from '../../world/market/listingChanges.ts';
import { storeMedia } from '../../world/market/listingMedia.ts';
import { getListing, priceOf, variantOf } from '../../world/market/products.ts';
import { storeWith } from '../../world/market/storeTeams.ts';
import { holdsPrice } from '../market/seasonalSale.ts';

/**
 * The result of storeWith is dropped on purpose: it is called for its check on the caller, so it
 * has to stay ahead of any change to the listing.
 */
function managedListing(memberId: number, productId: number | string) {
  const listing = getListing(productId);
  storeWith(memberId, listing.storeId, 'products');
  return listing;
}

market.post('products/variant', ({ me, body }) => {
  // Gathers the values of all records of one type: colour records with Red and Blue and a size
  // record with M give [Red, Blue] and [M]. A record without values adds nothing.
  const valuesOf = (type: string) =>
    body
      .records('variants')
      .flatMap((option) => (option.text('type') === type ? (option.optional.texts('values') ?? []) : []));
  addVariants(managedListing(me.id, body.number('productId')), valuesOf('color'), valuesOf('size'));
  return 'Variants added successfully';
});

// An option is known by its own text.
market.get('products/variants/:id', ({ me, params }) => {
  const listing = managedListing(me.id, params.id);
  const { colors, sizes } = optionsOf(listing);
  return {
    color: colors.map((color) => ({ id: color, color })),
    sizes: sizes.map((size) => ({ id: size, size })),
    combinationsData: {
      getlatestData: listing.productVariantCombination.map((variant) => ({ status: 'ACTIVE', ...variant })),
    },
  };
});

market.delete('products/variant', ({ me, body }) => {
  // The variantId is the colour or size text that the listing route gave out as its id.
  removeOption(managedListing(me.id, body.number('productId')), body.text('variantId'));
  return 'Variant deleted successfully';
});

market.put('products/updateStatus', ({ me, body }) => {
  const listing = managedListing(me.id, body.number('productId'));
  found(variantOf(listing, body.number('combinationId'))).status = body.oneOf('status', [
    'ACTIVE',
    'INACTIVE',
  ]);
  return 'Status updated successfully';
});

market.post('products/variant/combination', async ({ me, body }) => {
  const listing = managedListing(me.id, body.number('productId'));
  const variant = found(variantOf(listing, body.number('productVariantCombinationId')));
  const price = body.optional.number('price') ?? 0;
  // During a sale a price may fall but not rise. A variant price of 0 falls back to the listing's:
  // at 0 with a listing price of 20, 25 is refused and 18 is saved.
  if (holdsPrice(listing) && price > (variant.price || priceOf(listing))) refuse(400, 'BF_PRICE_LOCKED');
  // Pictures are stored after the price check, so a refused price stores none. Without new
  // pictures the old ones stay, but a missing price or stock is saved as 0.
  const images = await storeMedia(body.optional.files('images') ?? []);
  Object.assign(variant, {
    price,
    remained: body.optional.number('remained') ?? 0,
    ...(images.length > 0 && { Image: images[0]?.url, productVariantCombinationImage: images }),
  });
  return { message: 'Variant saved' };
});
