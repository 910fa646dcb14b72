import type { PromotePost } from '@/ads/manager/PromotePost';
import type { Id } from '@/lib/sameId';
import type { Routes } from '@/navigation/Routes';
import { screens } from '@/navigation/screens';

declare module '@/navigation/RouteParams' {
  interface RouteParams {
    /** With a post, it goes on to a campaign for it as soon as there is an account. */
    AdsManagerHome: { promotePost?: PromotePost } | undefined;
    /** The account pays; the member's first one unless given. */
    AdsCreateCampaign: { accountId?: string; promotePost?: PromotePost; productId?: Id } | undefined;
    AdsCampaign: { campaignId: string };
    AdsDemographics: undefined;
  }
}

export const routes: Routes = {
  [screens.adsManager]: { load: async () => (await import('./home/AdsManagerScreen')).AdsManagerScreen },
  [screens.adsCreateCampaign]: {
    load: async () => (await import('./create/CreateCampaignScreen')).CreateCampaignScreen,
  },
  [screens.adsCampaign]: {
    load: async () => (await import('./report/CampaignDetailScreen')).CampaignDetailScreen,
  },
  [screens.adsDemographics]: {
    load: async () => (await import('./demographics/DemographicsScreen')).DemographicsScreen,
  },
};
