/*
 * Gives sample openings for four ads manager screens: the member, the params, and a way to tell
 * apart several samples of one screen.
 */
import type { RouteSamples } from '@/navigation/RouteSamples';

/**
 * Shared by the two samples that start from a post.
 */
const promotePost = { id: '301', text: 'New glazes', media: [] };

export const samples: RouteSamples = {
  AdsManagerHome: [
    { member: 'sofia' },
    { way: 'to sponsor a post', member: 'sofia', params: { promotePost } },
  ],
  AdsCreateCampaign: [
    { member: 'sofia' },
    { way: 'for a product', member: 'sofia', params: { productId: '501' } },
    { way: 'for a post', member: 'sofia', params: { accountId: '1', promotePost } },
  ],
  AdsCampaign: { member: 'sofia', params: { campaignId: '2' } },
  AdsDemographics: {},
};
