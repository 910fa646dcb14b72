/*
 * Holds the auction's requests to the market server: bidding, listing bids and buying outright.
 * Each answer passes through a reader that checks its shape, so callers get typed records instead
 * of raw JSON. Refusals come as AuctionError, which errMsg turns into text.
 */
import { marketApi } from '@/core/http/apiClient';
import { CodedError } from '@/core/http/CodedError';
import { createCodedApi } from '@/core/http/createCodedApi';
import { apiPath } from '@/lib/apiPath';
import { isRecord, readList, readNumber, readRecord, readText } from '@/lib/read';

import { type Auction, readAuction, readLeastBid } from './Auction';

export interface Bid {
  amount: number;
  bidder: string;
  createdAt?: string;
  isViewer: boolean;
}

export class AuctionError extends CodedError {
  override name = 'AuctionError';

  /** Of a bid that was too low. */
  get nextMinBid(): number | undefined {
    return readLeastBid(this.failure.body.nextMinBid);
  }
}

const api = createCodedApi({
  client: marketApi,
  root: 'products/',
  timeoutMs: 20_000,
  Failed: AuctionError,
  words: ['message', 'error'],
  hasCodeApart: true,
  signedOut: 'NO_SESSION',
});

/**
 * Takes the auction from its own field or as the whole answer. readAuction gives any object an
 * empty state if it has none, so an answer without a state is dropped here instead of passing for
 * an ended auction.
 */
function readAnsweredAuction(answer: unknown): Auction | undefined {
  const auction = readAuction(readRecord(answer).auction ?? answer);
  return auction?.auctionState ? auction : undefined;
}

/**
 * An entry that is no object yields undefined, while missing fields get 0 or empty text.
 */
function readBid(raw: unknown): Bid | undefined {
  if (!isRecord(raw)) return undefined;
  return {
    amount: readNumber(raw.amount) ?? 0,
    bidder: readText(raw.bidder) ?? '',
    createdAt: readText(raw.createdAt),
    isViewer: raw.isViewer === true,
  };
}

const readBids = (answer: unknown) => readList(readRecord(answer).bids ?? answer, readBid);

export const placeBid = (productId: string, amount: number) =>
  api.post(apiPath`${productId}/auction/bid`, { amount }, { read: readAnsweredAuction });

export const getBids = (productId: string) => api.get(apiPath`${productId}/auction/bids`, { read: readBids });

export const buyNow = (productId: string) =>
  api.post(apiPath`${productId}/auction/buy-now`, undefined, { read: readAnsweredAuction });
