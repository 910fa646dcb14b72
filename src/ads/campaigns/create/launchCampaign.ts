import { compact } from 'es-toolkit';

import { readStoreCampaign } from '@/ads/campaigns/StoreCampaign';
import { Advertise, type NewCampaign } from '@/core/api/Advertise';
import { createOnce, noteSeen } from '@/core/payment/createOnce';
import { parseAmount } from '@/lib/amount';
import { readRows } from '@/lib/read';

const KIND = 'store-campaign';
const LIMIT = 50;

/** Once the seller has found the campaign of a lost launch, the next one is new, though it be the same. */
export const noteCampaignsSeen = (ids: string[]) => noteSeen(KIND, ids);

/** Launches a campaign, which takes its first day's budget. */
export function launchCampaign(campaign: NewCampaign) {
  const name = campaign.campaignName.trim();
  const budget = parseAmount(campaign.budget)?.toNumber();
  return createOnce({
    kind: KIND,
    fetchAll: async () => compact(readRows(await Advertise.getAdvertises(1, LIMIT), readStoreCampaign)),
    create: () => Advertise.createAdvertise(campaign),
    isIt: (other) => other.campaignName === name && other.budget === budget,
  });
}
