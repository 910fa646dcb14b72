/*
 * Keeps each member's wishlist, where a line stands for a product in one size or in none. Both
 * ways of saving go through toggle, which changes the member's list in place, and reading joins
 * each line with the current listing, so names and prices are those of today.
 */
import { remove } from 'es-toolkit';

import { market } from '../../kit/routes.ts';
import { getListing, variantOf } from '../../world/market/products.ts';
import { getStore } from '../../world/market/stores.ts';
import { nextWishlistLineId, type WishlistLine, wishlists } from '../../world/market/wishlists.ts';

function entryOf({ productId, variantId, ...line }: WishlistLine) {
  const listing = getListing(productId);
  const { gallery, image, price, defaultPrice, productData } = listing;
  // The product id appears under one of two keys, depending on the kind of listing.
  return {
    ...line,
    [listing.isBigBuy ? 'bigbuyProductId' : 'productId']: productId,
    productName: productData?.name ?? listing.name,
    storeName: getStore(listing.storeId).name,
    gallery: productData?.imageData.images ?? gallery,
    image,
    price,
    defaultPrice,
    productData,
    variant: variantOf(listing, variantId),
    productCurrency: listing.currency,
  };
}

/** Saving from the cart never takes a product off the list, which holds each size of it. */
function toggle(memberId: number, line: Omit<WishlistLine, 'id'>) {
  const lines = wishlists(memberId);
  const isProduct = ({ productId }: WishlistLine) => productId === line.productId;
  // A line without a size matches only another without one. With sizes 1 and 2 saved, a heart on
  // size 2 removes that line alone, but a heart on size 3 finds no such size and removes both.
  const isSize = (saved: WishlistLine) => isProduct(saved) && saved.variantId === line.variantId;
  // A heart stands for the product, whichever size was saved.
  const gone = remove(lines, line.isInCart || lines.some(isSize) ? isSize : isProduct);
  if (gone.length > 0 && !line.isInCart) return { message: 'Removed from your wishlist' };
  // A line saved from the cart has first been removed if it was there, so it moves to the top
  // under a new id and is never listed twice.
  lines.unshift({ ...line, id: nextWishlistLineId() });
  return { message: 'Added to your wishlist' };
}

market.get('wishlist', ({ me }) => wishlists(me.id).map(entryOf));

market.get('wishlist/count', ({ me }) => ({ count: wishlists(me.id).length }));

market.post('wishlist/:id', ({ me, params, query, body }) =>
  toggle(me.id, {
    productId: getListing(params.id).id,
    variantId: body.optional.number('productVariantCombinationId'),
    currency: body.text('currency'),
    isInCart: query.optional.flag('InCart') ?? false,
  }),
);

market.post('wishlist/bigbuy/:id', ({ me, params }) =>
  toggle(me.id, { productId: getListing(params.id).id, currency: 'QVR', isInCart: false }),
);
