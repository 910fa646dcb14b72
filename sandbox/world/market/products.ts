/*
 * Holds the listings on sale and the deleted ones, and answers them as a given member sees them.
 * Lookups return the stored objects themselves, so a change made to one is seen by every later
 * reader. `productFor` layers the member's wishlist, the store and the ratings over a copy, and
 * passes auctions to `auctionFor`, which first closes those whose time has passed.
 */
import type { Auction } from '@/market/product/auction/Auction';

import { found } from '../../kit/refuse.ts';
import { createState } from '../../kit/state.ts';
import type { Listing, StoredAuction } from './Listing.ts';
import { ratingOf, reviewsFor } from './reviews.ts';
import { seedListings } from './seedListings.ts';
import { followedStoreIds, getStore, isOpen, statusOf, type Store } from './stores.ts';
import { wishlists } from './wishlists.ts';

const BID_STEP = 5;

/** Newest first, with ids from 501. */
export const listings = createState(seedListings);

/** What sellers took off the marketplace. Orders still know it. */
export const deletedListings = createState((): Listing[] => []);

/** Also one that was deleted since it was sold. */
export const soldListing = (id: number) =>
  [...listings(), ...deletedListings()].find((listing) => listing.id === id);

/** What buyers find. */
export const activeListings = () =>
  listings().filter(({ status, storeId }) => status === 'Active' && isOpen(getStore(storeId)));

/**
 * Built on `activeListings`, so a store that isn't open has none here, whatever its listings' own
 * status.
 */
export const listingsOf = (storeId: number) =>
  activeListings().filter((listing) => listing.storeId === storeId);

/**
 * Takes text too, as `Number` turns '542' into 542. Deleted listings aren't searched, unlike in
 * `soldListing`.
 */
export const getListing = (id: number | string) =>
  found(
    listings().find((listing) => listing.id === Number(id)),
    'PRODUCT_NOT_FOUND',
  );

/**
 * Gives undefined for a missing or unknown id, which callers use to fall back to the listing
 * itself.
 */
export const variantOf = (listing: Listing, variantId: number | undefined) =>
  listing.productVariantCombination.find(({ id }) => id === variantId);

/** In the listing's own currency. */
export const priceOf = (listing: Listing) =>
  listing.price || listing.productData?.retailPrice || listing.defaultPrice || 0;

/** Nobody closes an auction but its time. */
function endWhenDue(auction: StoredAuction) {
  // No timer runs: an auction closes when it is first read at or after its end.
  if (auction.auctionState !== 'live' || Date.parse(auction.auctionEndsAt) > Date.now()) return;
  auction.auctionState = auction.bids.length > 0 ? 'sold' : 'ended';
  // Counted from the end, not from this reading: an end on 1 March at 10:00 gives 3 March at
  // 10:00, however late the first look.
  auction.paymentDueAt = new Date(Date.parse(auction.auctionEndsAt) + 2 * 86_400_000).toISOString();
}

export function auctionFor(memberId: number, stored: StoredAuction, storeId: number): Auction {
  // Must come before the copy below, which would otherwise carry the old state.
  endWhenDue(stored);
  // Keeps the bids and their bidders out of the answer, which tells only their count and the
  // highest amount.
  const { bids, ...auction } = stored;
  // Relies on the bids being held highest first. With 40 on top, the next must be 45; without
  // bids, the start price counts.
  const [highest] = bids;
  const viewerIsHighestBidder = highest?.memberId === memberId;
  return {
    ...auction,
    currentBid: highest?.amount ?? null,
    nextMinBid: highest ? highest.amount + BID_STEP : auction.startPrice,
    bidCount: bids.length,
    viewerIsHighestBidder,
    viewerIsSeller: getStore(storeId).userId === memberId,
    viewerIsWinner: viewerIsHighestBidder && auction.auctionState === 'sold',
  };
}

/** The listing as the server answers it to a member. */
export function productFor(memberId: number, listing: Listing) {
  const { id, name, avatar, acceptedToken, userId } = getStore(listing.storeId);
  return {
    ...listing,
    store: { id, name, avatar, acceptedToken, userId },
    productVariantCombination: listing.productVariantCombination.filter(
      ({ status }) => status !== 'INACTIVE',
    ),
    reviews: reviewsFor(listing),
    rating: ratingOf(listing),
    isWishlist: wishlists(memberId).some(({ productId }) => productId === listing.id),
    auction: listing.auction && auctionFor(memberId, listing.auction, id),
  };
}

export const productsFor = (memberId: number, list: Listing[]) =>
  list.map((listing) => productFor(memberId, listing));

/** The store as lists answer it, without its products. */
export const storeFor = (memberId: number, store: Store) => ({
  ...store,
  status: statusOf(store),
  categoryId: store.category.id,
  productCount: listingsOf(store.id).length,
  ProductLength: listings().filter(({ storeId }) => storeId === store.id).length,
  isFollowed: followedStoreIds(memberId).has(store.id),
});
