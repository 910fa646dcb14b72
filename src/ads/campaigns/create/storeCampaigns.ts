import { compact } from 'es-toolkit';

import { readStoreCampaign } from '@/ads/campaigns/StoreCampaign';
import { Advertise, type NewCampaign } from '@/core/api/Advertise';
import { createMaker } from '@/core/sending/createMaker';
import { readRows } from '@/lib/read';

const LIMIT = 50;

export const fetchStoreCampaigns = async () =>
  compact(readRows(await Advertise.getAdvertises(1, LIMIT), readStoreCampaign));

/** Launches campaigns. Each takes its first day's budget, so none may go out twice. */
export const storeCampaigns = createMaker({
  kind: 'store-campaign',
  list: fetchStoreCampaigns,
  newestFirst: true,
  create: (campaign: NewCampaign) => Advertise.createAdvertise(campaign),
  isIt: ({ campaignName }, sent) => campaignName === sent.campaignName.trim(),
});
