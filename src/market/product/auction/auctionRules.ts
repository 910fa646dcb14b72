import { codeText } from '@/core/http/codeText';

import type { Auction } from './Auction';
import { AuctionError } from './auctionApi';
import type { AuctionTexts } from './auctionStr';

/** Turns euros into display text. */
export type FormatAmount = (amount: number) => string;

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
  const total = milliseconds > 0 ? Math.floor(milliseconds / 1000) : 0;
  const days = Math.floor(total / 86_400);
  const hours = Math.floor((total % 86_400) / 3600);
  const minutes = Math.floor((total % 3600) / 60);
  const seconds = total % 60;
  if (days > 0) return `${days}g ${hours}h`;
  if (hours > 0) return `${hours}h ${minutes}m`;
  return minutes > 0 ? `${minutes}m ${seconds}s` : `${seconds}s`;
}

export function errMsg(error: unknown, auction: Auction, texts: AuctionTexts, format: FormatAmount): string {
  if (!(error instanceof AuctionError)) return texts.errGeneric;
  if (error.code === 'BID_TOO_LOW') return texts.errTooLow(format(error.nextMinBid ?? auction.nextMinBid));
  return codeText(error, texts, REFUSALS) ?? texts.errGeneric;
}
