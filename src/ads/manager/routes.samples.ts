import type { RouteSamples } from '@/navigation/RouteSamples';

export const samples: RouteSamples = {
  AdsManagerHome: [
    { member: 'sofia' },
    {
      way: 'to sponsor a post',
      member: 'sofia',
      params: { promotePost: { id: '301', text: 'New glazes', media: [] } },
    },
  ],
  AdsCreateCampaign: [
    { member: 'sofia' },
    { way: 'for a product', member: 'sofia', params: { productId: '501' } },
  ],
  AdsCampaign: { member: 'sofia', params: { campaignId: '2' } },
  AdsDemographics: {},
};
