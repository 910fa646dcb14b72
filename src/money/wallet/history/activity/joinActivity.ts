/*
 * Merges on-chain entries and withdrawal requests into one list, sorted by time. Without crypto
 * rewards only wallet rotations are left, so payouts go too.
 */
import { isCryptoRewardsEnabled } from '@/config/buildSwitches';
import { activityTimeMs } from '@/money/wallet/history/activityFormat';
import type { OnchainHistoryEntry } from '@/money/wallet/history/HistoryEntry';
import type { PayoutRequest } from '@/money/wallet/withdraw/PayoutRequest';

export type WalletActivityItem = { id: string } & (
  | OnchainHistoryEntry
  | { type: 'PAYOUT_REQUEST'; payout: PayoutRequest }
);

const feedItemTime = (item: WalletActivityItem) =>
  activityTimeMs(item.type === 'PAYOUT_REQUEST' ? item.payout.createdAt : item.timestamp);

/** Newest first. Items of one time keep their order. */
export function joinActivity(
  entries: readonly WalletActivityItem[],
  payouts: readonly PayoutRequest[] = [],
): WalletActivityItem[] {
  // The prefix keeps payout 1 apart from an entry whose id is also 1.
  const payoutItems = payouts.map((payout): WalletActivityItem => ({
    id: `payout:${payout.id}`,
    type: 'PAYOUT_REQUEST',
    payout,
  }));
  // The spread makes a new array, so sorting leaves the caller's `entries` as they were.
  return [...entries, ...payoutItems]
    .filter(({ type }) => isCryptoRewardsEnabled() || type === 'WALLET_ROTATION')
    .sort((a, b) => feedItemTime(b) - feedItemTime(a));
}
