/*
 * Answers questions about an auction's state and turns durations and errors into display text. It
 * holds no state, so the panel, the purchase and the bid form all decide alike.
 */
import { codeText } from '@/core/http/codeText';
import { splitTime } from '@/lib/splitTime';

import type { Auction } from './Auction';
import { AuctionError } from './auctionApi';
import type { AuctionTexts } from './auctionStr';

/** Turns euros into display text. */
export type FormatAmount = (amount: number) => string;

/**
 * Maps the server's codes to keys of the auction texts, so a renamed text must be renamed here
 * too.
 */
const REFUSALS = {
  AUCTION_OWN_LISTING: 'errOwnListing',
  AUCTION_NOT_LIVE: 'errNotLive',
  ALREADY_HIGHEST_BIDDER: 'errAlreadyHighest',
  NO_BUY_NOW: 'errNoBuyNow',
} as const;

/** It fell through, and the page shows nothing of it. */
export const isCalledOff = ({ auctionState }: Auction) => ['unpaid', 'cancelled'].includes(auctionState);

export const winnerMustPay = ({ viewerIsWinner, auctionState, paid }: Auction) =>
  viewerIsWinner && auctionState === 'sold' && !paid;

/** The two largest units. Days are "g" in every language. */
export function fmtRemaining(milliseconds: number): string {
  // One day, 2 hours, 3 minutes and 4 seconds give "1g 2h".
  const { d, h, m, s } = splitTime(milliseconds);
  if (d > 0) return `${d}g ${h}h`;
  if (h > 0) return `${h}h ${m}m`;
  return m > 0 ? `${m}m ${s}s` : `${s}s`;
}

export function errMsg(error: unknown, auction: Auction, texts: AuctionTexts, format: FormatAmount): string {
  if (!(error instanceof AuctionError)) return texts.errGeneric;
  // Handled apart because its text needs an amount. The minimum in the refusal is newer than the
  // page's, which serves only if the refusal has none.
  if (error.code === 'BID_TOO_LOW') return texts.errTooLow(format(error.nextMinBid ?? auction.nextMinBid));
  return codeText(error, texts, REFUSALS) ?? texts.errGeneric;
}
