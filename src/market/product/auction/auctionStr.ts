/*
 * Looks up the auction texts of a language and wraps those with a placeholder, so that callers
 * pass a value and never see the template.
 */
import { fill } from '@/i18n/fill';

import { auctionStrings } from './auctionStrings';

/** The auction texts of a language, with those that hold a value as functions. */
export function auctionStr(lang: string | undefined) {
  const texts = auctionStrings.in(lang);
  return {
    ...texts,
    // These must follow the spread, since some, such as minBid, replace a template of the same
    // name. 1 gives "1 bid", 0 gives "0 bids".
    bidsCount: (n: number) => (n === 1 ? texts.oneBid : fill(texts.manyBids, { n })),
    endsInDays: (n: number) => (n === 1 ? texts.oneDayLeft : fill(texts.manyDaysLeft, { n })),
    days: (n: number) => (n === 1 ? texts.oneDay : fill(texts.days, { n })),
    minBid: (amount: string) => fill(texts.minBid, { amount }),
    buyNowFor: (amount: string) => fill(texts.buyNowFor, { amount }),
    errTooLow: (amount: string) => fill(texts.errTooLow, { amount }),
    payWithin: (time: string) => fill(texts.payWithin, { time }),
  };
}

export type AuctionTexts = ReturnType<typeof auctionStr>;
