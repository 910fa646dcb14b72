import { marketApi } from '@/core/http/apiClient';
import { readFailure } from '@/core/http/readFailure';
import { readCodeInMessage, readServerText } from '@/core/http/readServerText';
import { getAuthTokenAsync } from '@/core/session/sessionTokens';
import { apiPath } from '@/lib/apiPath';
import { isRecord, readList, readNumber, readRecord, readText, unwrapData } from '@/lib/read';

import { type Auction, readAuction } from './Auction';

const OPTIONS = { timeoutMs: 20_000 };

export interface Bid {
  amount: number;
  bidder: string;
  createdAt?: string;
  isViewer: boolean;
}

export class AuctionError extends Error {
  override name = 'AuctionError';
  readonly code: string | undefined;
  readonly status: number | undefined;
  readonly nextMinBid: number | undefined;

  constructor(message: string, details: { code?: string; status?: number; nextMinBid?: number } = {}) {
    super(message);
    this.code = details.code;
    this.status = details.status;
    this.nextMinBid = details.nextMinBid;
  }
}

function toAuctionError(error: unknown) {
  const { status, body } = readFailure(error);
  const message =
    readServerText(body.message ?? body.error) ?? readText(readRecord(error).message) ?? 'Error';
  return new AuctionError(message, {
    status,
    code: readText(body.code) ?? readCodeInMessage(body.message),
    nextMinBid: readNumber(body.nextMinBid),
  });
}

async function call(send: () => Promise<unknown>): Promise<unknown> {
  if (!(await getAuthTokenAsync())) throw new AuctionError('NO_SESSION', { code: 'NO_SESSION' });
  try {
    return unwrapData(await send());
  } catch (error) {
    throw toAuctionError(error);
  }
}

function requireAuction(answer: unknown): Auction {
  const auction = readAuction(readRecord(answer).auction ?? answer);
  if (!auction?.auctionState) throw new AuctionError('The answer holds no auction');
  return auction;
}

function readBid(raw: unknown): Bid | undefined {
  if (!isRecord(raw)) return undefined;
  return {
    amount: readNumber(raw.amount) ?? 0,
    bidder: readText(raw.bidder) ?? '',
    createdAt: readText(raw.createdAt),
    isViewer: raw.isViewer === true,
  };
}

export async function placeBid(productId: string, amount: number): Promise<Auction> {
  return requireAuction(
    await call(() => marketApi.post(apiPath`products/${productId}/auction/bid`, { amount }, OPTIONS)),
  );
}

export async function getBids(productId: string): Promise<Bid[]> {
  const answer = await call(() => marketApi.get(apiPath`products/${productId}/auction/bids`, OPTIONS));
  return readList(readRecord(answer).bids ?? answer, readBid);
}

export async function buyNow(productId: string): Promise<Auction> {
  return requireAuction(
    await call(() => marketApi.post(apiPath`products/${productId}/auction/buy-now`, undefined, OPTIONS)),
  );
}
