import { isNetworkV3Enabled } from '@/config/buildSwitches';
import type { Page, PageRequest } from '@/lib/createPager';
import { useLoad } from '@/lib/useLoad';
import { usePagedList } from '@/lib/usePagedList';
import { friendlyWalletError } from '@/money/keys/errors/friendlyWalletError';
import { getOnchainHistory } from '@/money/wallet/history/historyApi';
import { getPayoutRequests } from '@/money/wallet/withdraw/payoutApi';
import { getV3VcvqLedger } from '@/rewards/client/getV3VcvqLedger';

import { joinActivity, type WalletActivityItem } from './joinActivity';

/** Fails with the text for the member. */
async function fetchEntries(page: number): Promise<Page<WalletActivityItem>> {
  try {
    const { list, pagination } = await getOnchainHistory(page);
    // Entries have no id, and two real ones can be alike in every field: their place names them.
    return {
      items: list.map((entry, index) => ({ ...entry, id: `${page}:${index}` })),
      hasMore: pagination.hasMore,
    };
  } catch (error) {
    throw new Error(friendlyWalletError(error), { cause: error });
  }
}

async function fetchLedger(_page: number, { cursor }: PageRequest) {
  const { entries, nextCursor } = await getV3VcvqLedger(cursor);
  return { items: entries, hasMore: nextCursor !== null, cursor: nextCursor ?? undefined };
}

export function useWalletActivity() {
  const entries = usePagedList(['onchain-history'], fetchEntries);
  const payouts = useLoad(['payout-requests'], getPayoutRequests);
  const ledger = usePagedList(isNetworkV3Enabled() ? ['vcvq-ledger'] : null, fetchLedger);

  return { entries, ledger, items: joinActivity(entries.items, payouts.data), reloadPayouts: payouts.reload };
}
