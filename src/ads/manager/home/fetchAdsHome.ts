import type { AdAccount, AdCampaign } from '@/ads/manager/AdCampaign';
import { AdsManager } from '@/ads/manager/AdsManager';
import { campaignChanges } from '@/ads/manager/campaignChanges';

export interface AdsHome {
  /** Where deposits go. Missing while none are taken. */
  treasuryAddress?: string;
  /** Missing until the member has created one. */
  account?: AdAccount;
  campaigns: AdCampaign[];
}

export async function fetchAdsHome(): Promise<AdsHome> {
  const [{ treasuryAddress }, [first]] = await Promise.all([AdsManager.config(), AdsManager.accounts()]);
  if (!first) return { treasuryAddress, campaigns: [] };
  const hear = campaignChanges.ask();
  const home = await AdsManager.account(first.id);
  hear(home.campaigns);
  return { treasuryAddress, ...home };
}
