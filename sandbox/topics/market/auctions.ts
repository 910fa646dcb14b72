/*
 * Lets members bid on a listing's auction or end it by buying at once, and lists the bids made.
 * Both posting routes pass through openAuction, which refuses the seller and an auction that is
 * not live, then hands back closures for reading the auction and for adding a bid.
 */
import { found, refuse } from '../../kit/refuse.ts';
import { market } from '../../kit/routes.ts';
import { ago, fromNow } from '../../kit/time.ts';
import { auctionFor, getListing } from '../../world/market/products.ts';
import { getMember } from '../../world/members.ts';
import { notify } from '../../world/notifications.ts';

/** The auction of a listing, if this member may still bid on it. */
function openAuction(memberId: number, productId: string) {
  const listing = getListing(productId);
  const auction = found(listing.auction);
  // A function, not a value, so that a route can read the auction again after its bid and answer
  // with the new state.
  const view = () => auctionFor(memberId, auction, listing.storeId);
  if (view().viewerIsSeller) refuse(403, 'AUCTION_OWN_LISTING');
  if (auction.auctionState !== 'live') refuse(409, 'AUCTION_NOT_LIVE');
  // Newest bid first: the bid route takes the first entry as the one being outbid.
  const addBid = (amount: number) => auction.bids.unshift({ memberId, amount, createdAt: ago({}) });
  return { listing, auction, view, addBid };
}

market.get('products/:id/auction/bids', ({ me, params }) => ({
  bids: found(getListing(params.id).auction).bids.map(({ memberId, amount, createdAt }) => ({
    amount,
    createdAt,
    bidder: getMember(memberId).firstName,
    isViewer: memberId === me.id,
  })),
}));

market.post('products/:id/auction/bid', ({ me, params, body }) => {
  const { listing, auction, view, addBid } = openAuction(me.id, params.id);
  const { nextMinBid, viewerIsHighestBidder } = view();
  if (viewerIsHighestBidder) refuse(409, 'ALREADY_HIGHEST_BIDDER');
  if (body.number('amount') < nextMinBid) refuse(400, 'BID_TOO_LOW', { nextMinBid });
  // Read before addBid puts the new bid in first place, or the bidder would be told of their own
  // bid. It is undefined for the first bid.
  const [leading] = auction.bids;
  addBid(body.number('amount'));
  if (leading) notify(leading.memberId, null, 'OUTBID', { productId: listing.id });
  return { auction: view() };
});

market.post('products/:id/auction/buy-now', ({ me, params }) => {
  const { listing, auction, view, addBid } = openAuction(me.id, params.id);
  // Without a buy-now price this refuses before the price, bids or state have changed.
  listing.price = auction.buyNowPrice ?? refuse(400, 'NO_BUY_NOW');
  addBid(listing.price);
  auction.auctionState = 'sold';
  auction.paymentDueAt = fromNow({ days: 2 });
  return { auction: view() };
});
