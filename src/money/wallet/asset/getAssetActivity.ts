import type { AssetId } from '@/money/keys/portfolio/PortfolioAsset';
import { activityTimeMs } from '@/money/wallet/history/activityFormat';
import { getOnchainHistory, getVTokenHistory } from '@/money/wallet/history/historyApi';
import { type PayoutRequest, payoutTokenSymbol } from '@/money/wallet/withdraw/PayoutRequest';
import { getV3VcvqLedger } from '@/rewards/client/getV3VcvqLedger';

import {
  type AssetActivityRow,
  onchainEntryToRow,
  payoutToRow,
  v3EntryToRow,
  vtokenEntryToRow,
} from './activityRows';

const ROW_COUNT = 10;
// The on-chain history holds every asset, so more is read than shown.
const ONCHAIN_ENTRY_COUNT = 50;

/** The latest movements of an asset, from whichever service keeps them. `latestRows` adds the withdrawals. */
export async function getAssetActivity(assetId: AssetId, language: string): Promise<AssetActivityRow[]> {
  if (assetId === 'vCVQ') return (await getV3VcvqLedger(null, ROW_COUNT)).entries.map(v3EntryToRow);
  if (assetId === 'rAVUD')
    return (await getVTokenHistory(assetId, 1, ROW_COUNT)).list.map((entry) =>
      vtokenEntryToRow(entry, assetId, language),
    );

  const { list } = await getOnchainHistory(1, ONCHAIN_ENTRY_COUNT);
  return list.flatMap((entry) => onchainEntryToRow(entry, assetId, language) ?? []);
}

/** Only USDC can be withdrawn. The others keep the order of their service. */
export const hasPayouts = (assetId: AssetId) => assetId === 'USDC';

export function latestRows(
  rows: readonly AssetActivityRow[],
  payouts: readonly PayoutRequest[],
  assetId: AssetId,
  language: string,
): AssetActivityRow[] {
  if (!hasPayouts(assetId)) return rows.slice(0, ROW_COUNT);
  const withdrawn = payouts
    .filter(({ tokenAddress }) => payoutTokenSymbol(tokenAddress) === assetId)
    .map((payout) => payoutToRow(payout, language));
  return [...rows, ...withdrawn]
    .sort((a, b) => activityTimeMs(b.time) - activityTimeMs(a.time))
    .slice(0, ROW_COUNT);
}
