import { readStoreCampaign, type StoreCampaign } from '@/ads/campaigns/StoreCampaign';
import { Advertise, type NewCampaign } from '@/core/api/Advertise';
import { createMaker } from '@/core/sending/createMaker';
import { isAsSeen } from '@/core/sending/isAsSeen';
import { readList } from '@/lib/read';

const LIMIT = 50;

export const fetchStoreCampaigns = async (read = readList) =>
  read(await Advertise.getAdvertises(1, LIMIT), readStoreCampaign);

/** What ends a campaign for good, or gives it other terms, may be meant for one that another phone has started since. */
export const isStandingAsSeen = ({ id, status }: StoreCampaign, show: () => void) =>
  isAsSeen({
    seen: status,
    read: async () => (await fetchStoreCampaigns()).find((one) => one.id === id)?.status ?? status,
    show,
  });

/** Launches campaigns. Each takes its first day's budget, so none may go out twice. */
export const storeCampaigns = createMaker({
  kind: 'store-campaign',
  list: (_: NewCampaign, read) => fetchStoreCampaigns(read),
  newestFirst: true,
  create: (campaign) => Advertise.createAdvertise(campaign),
  isIt: ({ campaignName }, sent) => campaignName === sent.campaignName.trim(),
  madeAt: ({ createdAt }) => createdAt,
});
