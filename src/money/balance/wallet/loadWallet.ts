/*
 * Gathers what the wallet screen shows from several independent requests and reports the outcome
 * as two parts: the fields that were read, and the reasons of the requests that failed. One
 * failing request doesn't spoil the others. The caller is expected to lay `loaded` over what it
 * already holds, starting from the empty wallet.
 */
import { getFeature } from '@/config/appConfigStore';
import { ActivityRewards, type EarnSummary } from '@/money/balance/client/ActivityRewards';
import type { PayInIntent } from '@/money/balance/client/PayInIntent';
import type { TokenPackage } from '@/money/balance/client/TokenPackage';
import type { WalletActivityRow } from '@/money/balance/client/WalletActivityRow';
import {
  DEFAULT_PAY_IN_CONFIG,
  WalletOffline,
  type PayInConfig,
  type WalletOfflineBalances,
} from '@/money/balance/client/WalletOffline';
import { WalletTransfers } from '@/money/balance/client/WalletTransfers';
import { GiftCards } from '@/money/giftCards/GiftCards';
import { Btc } from '@/money/payments/bitcoin/Btc';
import { isUnpaid } from '@/money/payments/bitcoin/BtcInvoice';

export interface GiftCardSummary {
  /** Of the cards on sale. */
  currency: string;
  /** By currency code. */
  balances: Record<string, number>;
  /** Of the active cards. */
  count: number;
}

export interface WalletContents {
  cfg: PayInConfig;
  intents: PayInIntent[];
  /** A bitcoin payment may still arrive. */
  awaitsBitcoin: boolean;
  packages: TokenPackage[];
  summary: EarnSummary | null;
  /** These are absent until they have been read once. */
  balances?: WalletOfflineBalances;
  transfers?: WalletActivityRow[];
  giftCards?: GiftCardSummary;
}

/**
 * Balances, transfers and gift cards are left out on purpose: undefined means not read yet, which
 * differs from an empty list that was read.
 */
export const EMPTY_WALLET: WalletContents = {
  cfg: DEFAULT_PAY_IN_CONFIG,
  intents: [],
  awaitsBitcoin: false,
  packages: [],
  summary: null,
};

/**
 * Both requests must succeed, or the whole summary counts as failed. Cards with the states active,
 * used and active give a count of 2.
 */
async function fetchGiftCardSummary(): Promise<GiftCardSummary> {
  const [{ balances, cards }, { currency }] = await Promise.all([GiftCards.mine(), GiftCards.catalog()]);
  return {
    currency,
    balances,
    count: cards.filter(({ status }) => status === 'active').length,
  };
}

/**
 * With the feature off this gives false without asking for invoices.
 */
const findUnpaidBitcoin = async () => getFeature('bitcoin') && (await Btc.mine()).some(isUnpaid);

/** Asks for everything at once. What fails is left out of `loaded`, so that the screen keeps what it had of it. */
export async function loadWallet() {
  const loaded: Partial<WalletContents> = {};
  // The field is set only after the wait, so a rejected request leaves its key absent rather than
  // undefined. An undefined value would overwrite the held one when the objects are spread
  // together.
  async function load<Key extends keyof WalletContents>(key: Key, request: Promise<WalletContents[Key]>) {
    loaded[key] = await request;
  }

  // Unlike `Promise.all`, this waits for every request and doesn't reject, so the slowest one
  // decides when the result is ready.
  const results = await Promise.allSettled([
    load('cfg', WalletOffline.config()),
    load('balances', WalletOffline.balances()),
    load('intents', WalletOffline.payIns()),
    load('awaitsBitcoin', findUnpaidBitcoin()),
    load('packages', WalletOffline.packages()),
    load('transfers', WalletTransfers.history()),
    load('summary', ActivityRewards.summary()),
    load('giftCards', fetchGiftCardSummary()),
  ]);
  // If two of the eight requests reject, `loaded` has six keys and this list two reasons, in the
  // order of the requests. The extra array around a reason keeps it whole, since flatMap would
  // unpack a reason that is itself an array.
  const failures = results.flatMap((result) =>
    result.status === 'rejected' ? [result.reason as unknown] : [],
  );
  return { loaded, failures };
}
