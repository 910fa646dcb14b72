import type { Auction } from '@/market/product/auction/Auction';
import type { ProductRecord, VariantCombination } from '@/market/product/ProductRecord';

import type { Wire } from '../../kit/Wire.ts';
import type { StoredReview } from './reviews.ts';

export interface Bid {
  memberId: number;
  amount: number;
  createdAt: string;
}

/** An auction as the server keeps it. What a viewer sees of it follows from the bids, highest first. */
export interface StoredAuction extends Pick<
  Auction,
  'auctionState' | 'auctionEndsAt' | 'paymentDueAt' | 'startPrice' | 'buyNowPrice' | 'paid'
> {
  bids: Bid[];
}

export type Variant = Wire<VariantCombination>;

type Reshaped =
  | 'store'
  | 'storeId'
  | 'isWishlist'
  | 'image'
  | 'auction'
  | 'bookInfo'
  | 'createdAt'
  | 'reviews'
  | 'rating';

/** A product as the server keeps it. `productFor` makes the answer for a member. */
export interface Listing extends Omit<Wire<ProductRecord>, Reshaped> {
  storeId: number;
  createdAt: string;
  reviews: StoredReview[];
  image?: string | { url: string };
  auction?: StoredAuction;
  bookInfo?: Record<string, string | number | null>;
}
