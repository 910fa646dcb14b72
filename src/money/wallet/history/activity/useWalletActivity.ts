/*
 * Supplies the wallet activity screen with on-chain entries, payouts and the ledger. Entries and
 * ledger are paged through `usePagedList`, while `joinActivity` merges the entries with the
 * payouts into `items`. The entry fetcher keeps the pages it has read in a closure and answers
 * with the whole list each time, whereas the ledger goes forward by cursor and returns one page
 * per call.
 */
import { range } from 'es-toolkit';
import { useState } from 'react';

import { isCryptoRewardsEnabled, isNetworkV3Enabled } from '@/config/buildSwitches';
import type { PageFetcher, PageRequest } from '@/lib/createPager';
import { usePagedList } from '@/lib/usePagedList';
import { friendlyWalletError } from '@/money/keys/errors/friendlyWalletError';
import { getOnchainHistory } from '@/money/wallet/history/historyApi';
import { usePayouts } from '@/money/wallet/withdraw/usePayouts';
import { getV3VcvqLedger } from '@/rewards/client/getV3VcvqLedger';

import { joinActivity, type WalletActivityItem } from './joinActivity';

/** Fails with the text for the member. */
async function inWords<Answer>(answer: Promise<Answer>): Promise<Answer> {
  try {
    return await answer;
  } catch (error) {
    throw new Error(friendlyWalletError(error), { cause: error });
  }
}

/**
 * Entries have no id, and two real ones can be alike in every field: their place names them. A new one moves all others,
 * so the pages that are shown are read again together.
 */
function createEntryPages(): PageFetcher<WalletActivityItem> {
  let pages: Awaited<ReturnType<typeof getOnchainHistory>>[] = [];

  return async (page, { signal }) => {
    // Only the page right after the held ones is read alone. With two pages held, asking for 3
    // reads just 3, while asking for 2 reads 1 and 2 again and drops what was held.
    const first = page === pages.length + 1 ? page : 1;
    const read = await inWords(Promise.all(range(first, page + 1).map((each) => getOnchainHistory(each))));
    const all = [...pages.slice(0, first - 1), ...read];
    // An aborted read must not replace the held pages, or the next call would count from a list
    // that was given up.
    if (!signal.aborted) pages = all;
    return {
      items: all.flatMap(({ list }) => list).map((entry, place) => ({ ...entry, id: String(place) })),
      hasMore: all.at(-1)?.pagination.hasMore === true,
      isWhole: true,
    };
  };
}

async function fetchLedger(_page: number, { cursor }: PageRequest) {
  const { entries, nextCursor } = await getV3VcvqLedger(cursor);
  return { items: entries, hasMore: nextCursor !== null, cursor: nextCursor ?? undefined };
}

export function useWalletActivity() {
  // The state initializer runs once per mount, so the held pages outlive a render and are not
  // shared between screens.
  const [fetchEntries] = useState(createEntryPages);
  const entries = usePagedList(['onchain-history'], fetchEntries);
  const { payouts, load } = usePayouts(isCryptoRewardsEnabled());
  const ledger = usePagedList(isNetworkV3Enabled() ? ['vcvq-ledger'] : null, fetchLedger);

  return { entries, ledger, items: joinActivity(entries.items, payouts), payouts: load };
}
