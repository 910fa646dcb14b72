import Big from 'big.js';

import { isRecord, readNumber, readText } from '@/lib/read';

/** Its amounts are euros, whatever the listing's currency. */
export interface Auction {
  /** "live", "sold", "unpaid" or "cancelled". Anything else is an ended auction. */
  auctionState: string;
  auctionEndsAt: string;
  paymentDueAt?: string;
  startPrice: number;
  currentBid: number | null;
  nextMinBid: number;
  buyNowPrice: number | null;
  bidCount: number;
  viewerIsHighestBidder: boolean;
  viewerIsSeller: boolean;
  viewerIsWinner: boolean;
  paid: boolean;
}

/** In whole cents: the server may ask for a fraction of one, which nobody can type. */
export function readLeastBid(value: unknown): number | undefined {
  const least = readNumber(value);
  return least === undefined ? undefined : new Big(least).round(2, Big.roundUp).toNumber();
}

export function readAuction(raw: unknown): Auction | undefined {
  if (!isRecord(raw)) return undefined;
  const startPrice = readNumber(raw.startPrice) ?? 0;
  return {
    auctionState: readText(raw.auctionState) ?? '',
    auctionEndsAt: readText(raw.auctionEndsAt) ?? '',
    paymentDueAt: readText(raw.paymentDueAt),
    startPrice,
    currentBid: readNumber(raw.currentBid) ?? null,
    nextMinBid: readLeastBid(raw.nextMinBid) ?? startPrice,
    buyNowPrice: readNumber(raw.buyNowPrice) ?? null,
    bidCount: readNumber(raw.bidCount) ?? 0,
    viewerIsHighestBidder: raw.viewerIsHighestBidder === true,
    viewerIsSeller: raw.viewerIsSeller === true,
    viewerIsWinner: raw.viewerIsWinner === true,
    paid: raw.paid === true,
  };
}
