import { createEmitter } from '@/lib/createEmitter';
import { createStore } from '@/lib/createStore';
import type { Untold } from '@/lib/useUntold';
import { getPortfolio } from '@/money/keys/portfolio/getPortfolio';
import type { Portfolio } from '@/money/keys/portfolio/PortfolioAsset';

interface Query extends Pick<Parameters<typeof getPortfolio>[0], 'prices'> {
  /** Of the member's wallet on the chain. */
  address: string | null | undefined;
}

interface ReaderState {
  portfolio?: Portfolio;
  /** How many reads have ended. */
  readCount: number;
  refreshing: boolean;
}

/** A read makes six calls, so one runs at a time. Whatever is asked meanwhile becomes one more, with the latest query. */
export function createPortfolioReader() {
  const state = createStore<ReaderState>({ readCount: 0, refreshing: false });
  const failures = createEmitter<Untold>();
  let last: Query | undefined;
  const repeat = () => last && load(last);
  let queued: Query | undefined;
  let isReading = false;
  /** The address whose balances are held. */
  let readAt: Query['address'];

  async function load(query: Query, { pulled = false } = {}) {
    last = query;
    queued = query;
    if (pulled) state.update((now) => ({ ...now, refreshing: true }));
    if (isReading) return;

    isReading = true;
    while (queued) {
      const next = queued;
      queued = undefined;
      const { prices, address } = next;
      const held = address === readAt ? state.get().portfolio?.balances : undefined;
      const portfolio = await getPortfolio({ prices, hasSmartAccount: Boolean(address), last: held });
      readAt = address;
      state.update((now) => ({
        portfolio,
        readCount: now.readCount + 1,
        refreshing: now.refreshing && Boolean(queued),
      }));
      portfolio.failures.forEach((error) => failures.emit({ error, repeat }));
    }
    isReading = false;
  }

  return { state, failures, load };
}
