import type { AssetId } from '@/money/keys/portfolio/PortfolioAsset';
import { activityTimeMs } from '@/money/wallet/history/activityFormat';
import { getOnchainHistory, getVTokenHistory } from '@/money/wallet/history/historyApi';
import { getKnownPayoutRequests } from '@/money/wallet/withdraw/payoutApi';
import { payoutTokenSymbol } from '@/money/wallet/withdraw/PayoutRequest';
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

async function readRows(assetId: AssetId, language: string): Promise<AssetActivityRow[]> {
  if (assetId === 'vCVQ') return (await getV3VcvqLedger(null, ROW_COUNT)).entries.map(v3EntryToRow);
  if (assetId === 'rAVUD')
    return (await getVTokenHistory(assetId, 1, ROW_COUNT)).list.map((entry) =>
      vtokenEntryToRow(entry, assetId, language),
    );

  const { list } = await getOnchainHistory(1, ONCHAIN_ENTRY_COUNT);
  const rows = list.flatMap((entry) => onchainEntryToRow(entry, assetId, language) ?? []);
  if (assetId !== 'USDC') return rows;

  const payouts = (await getKnownPayoutRequests(rows)).filter(
    ({ tokenAddress }) => payoutTokenSymbol(tokenAddress) === assetId,
  );
  return [...rows, ...payouts.map((payout) => payoutToRow(payout, language))].sort(
    (a, b) => activityTimeMs(b.time) - activityTimeMs(a.time),
  );
}

/** The latest movements of an asset, from whichever service keeps them. */
export const getAssetActivity = async (assetId: AssetId, language: string) =>
  (await readRows(assetId, language)).slice(0, ROW_COUNT);
