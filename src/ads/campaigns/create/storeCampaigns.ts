import { readStoreCampaign } from '@/ads/campaigns/StoreCampaign';
import { Advertise, type NewCampaign } from '@/core/api/Advertise';
import { createMaker } from '@/core/sending/createMaker';
import { readList } from '@/lib/read';

const LIMIT = 50;

export const fetchStoreCampaigns = async (read = readList) =>
  read(await Advertise.getAdvertises(1, LIMIT), readStoreCampaign);

/** Launches campaigns. Each takes its first day's budget, so none may go out twice. */
export const storeCampaigns = createMaker({
  kind: 'store-campaign',
  list: (_: NewCampaign, read) => fetchStoreCampaigns(read),
  newestFirst: true,
  create: (campaign) => Advertise.createAdvertise(campaign),
  isIt: ({ campaignName }, sent) => campaignName === sent.campaignName.trim(),
});
