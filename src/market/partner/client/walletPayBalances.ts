import { getVcvqBalance } from '@/money/balance/getVcvqBalance';
import { getOffchainBalances, offchainAmountFor } from '@/money/balance/offchainBalances';
import { GiftCards } from '@/money/giftCards/GiftCards';

import type { PartnerPayToken } from './PartnerQuote';

/** An amount that could not be read is null. */
export interface PartnerPayBalances extends Record<PartnerPayToken, number | null> {
  /** What the gift cards hold in each currency. */
  giftParts: { EUR: number; USD: number } | null;
}

/** Never fails. The gift cards are asked for only when they count. */
export async function walletPayBalances(withGiftCards: boolean): Promise<PartnerPayBalances> {
  const [rows, vesting, gifts] = await Promise.all([
    getOffchainBalances(),
    getVcvqBalance().catch(() => null),
    withGiftCards ? GiftCards.spendable().catch(() => null) : null,
  ]);
  const amountOf = (token: string) => (rows.length > 0 ? offchainAmountFor(rows, token) : null);
  const vcvq = amountOf('QVR');
  return {
    // What is still vesting cannot be spent.
    QVR: vcvq && Math.min(vcvq, vesting?.free ?? vcvq),
    USDC: amountOf('rAVUD'),
    GIFT: gifts?.usd ?? null,
    giftParts: gifts && { EUR: gifts.EUR, USD: gifts.USD },
  };
}
