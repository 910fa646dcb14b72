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

/** Buyers are offered the active ones. */
export type Variant = Wire<VariantCombination> & { status?: 'ACTIVE' | 'INACTIVE' };

/** A picture or video. Its seller names it by its id to keep it. */
export interface StoredMedium {
  id?: number;
  url: string;
  type?: 'IMAGE' | 'VIDEO';
  altText?: string;
}

type Reshaped =
  | 'gallery'
  | 'productVariantCombination'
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
  gallery: StoredMedium[];
  /** Since when a campaign of its seller puts it forward. */
  promotedAt?: string;
  productVariantCombination: Variant[];
  reviews: StoredReview[];
  image?: string | { url: string };
  /** "Pending" while the marketplace reviews a change. */
  verificationStatus?: string;
  /** Where an uploaded file lies. Every seeded book has the same few pages. */
  digitalFileUrl?: string;
  country?: string;
  note?: string;
  auction?: StoredAuction;
  bookInfo?: Record<string, string | number | null>;
}
