import type { RouteSamples } from '@/navigation/RouteSamples';

export const samples: RouteSamples = {
  AdsManagerHome: { member: 'sofia' },
  AdsCreateCampaign: { member: 'sofia' },
  AdsCampaign: { member: 'sofia', params: { campaignId: '2' } },
  AdsDemographics: {},
};
