/*
 * Shows, counts, fills and changes the member's cart, keeping quantities within the stock. Adding
 * raises the quantity of a line, while the delete route sets it and removes the line at zero.
 */
import { found, refuse } from '../../kit/refuse.ts';
import { market } from '../../kit/routes.ts';
import { cartFor, carts, checkOnSale, nextCartLineId, stockOf } from '../../world/market/carts.ts';
import { auctionFor, getListing } from '../../world/market/products.ts';

market.get('cart', ({ me }) => cartFor(me.id));

// Counts lines, not units: a single line with a quantity of 3 counts as 1.
market.get('cart/count', ({ me }) => Response.json(carts(me.id).length));

market.post('cart', ({ me, body }) => {
  const listing = getListing(body.number('productId'));
  if (listing.sku?.startsWith('CQ-PUSH-')) refuse(400, 'CORVANTA_PUSH_FROM_STORE_PANEL');
  // Stays undefined for an ordinary listing, which then skips both auction steps. An auctioned one
  // can be added only by its winner.
  const auction = listing.auction && auctionFor(me.id, listing.auction, listing.storeId);
  if (auction && !auction.viewerIsWinner)
    refuse(409, 'AUCTION_NOT_WON', { message: 'This item is sold by auction.' });
  // Otherwise it would still cost what the auction began with.
  if (auction) listing.price = auction.currentBid ?? listing.price;
  const variantId = body.optional.number('productVariantCombinationId');
  checkOnSale(listing, variantId);
  // Product and variant together identify a line. Without a variant the id is undefined and
  // matches only a line that has none either.
  const line = carts(me.id).find(
    ({ productId, productVariantCombinationId }) =>
      productId === listing.id && productVariantCombinationId === variantId,
  );
  // The stock must cover the sum: with 2 in the cart and 3 more asked for, 5 is compared.
  const total_qty = (line?.total_qty ?? 0) + body.number('total_qty');
  // More than the stock can supply is a success that added nothing.
  if (total_qty > stockOf(listing, variantId)) return {};

  if (line) line.total_qty = total_qty;
  else
    carts(me.id).push({
      id: nextCartLineId(),
      productId: listing.id,
      productVariantCombinationId: variantId,
      total_qty,
      currency: body.optional.text('currency') ?? 'QVR',
    });
  return { added: true, cartId: me.id };
});

market.delete('cart', ({ me, query }) => {
  const lines = carts(me.id);
  const line = found(lines.find(({ id }) => id === query.number('cartItemId')));
  const quantity = query.number('total_qty');
  if (quantity > stockOf(getListing(line.productId), line.productVariantCombinationId))
    refuse(400, 'NOT_ENOUGH_STOCK', { message: 'Not enough stock, please reduce the quentity' });

  // The quantity replaces the old one; zero or less takes the line out.
  if (quantity > 0) line.total_qty = quantity;
  else lines.splice(lines.indexOf(line), 1);
  return { message: 'Cart updated' };
});
