/*
 * Declares what parameters the campaign screens take and how each one is loaded. The types and the
 * table must change together when a screen is added.
 */
import type { StoreCampaign } from '@/ads/campaigns/StoreCampaign';
import type { Routes } from '@/navigation/Routes';
import { screens } from '@/navigation/screens';

/**
 * Merges these names into the app's shared RouteParams, so navigate can check the parameters of
 * each screen.
 */
declare module '@/navigation/RouteParams' {
  interface RouteParams {
    AdvertisStore: undefined;
    CampaignType: undefined;
    /** 1 is for stores, and 0 or nothing for products. */
    SelectProduct: { type?: number } | undefined;
    CampaignSettings: { selectedProducts?: string[]; selectedStores?: string[] } | undefined;
    /**
     * Takes the whole campaign and not its id. The action sheet passes the one from its row.
     */
    Reactivatedata: { productData: StoreCampaign };
  }
}

/**
 * Each import runs only when load is called, so a screen's code is not needed until then.
 */
export const routes: Routes = {
  [screens.advertisStore]: { load: async () => (await import('./list/AdvertisStore')).AdvertisStore },
  [screens.campaignType]: { load: async () => (await import('./create/CampaignType')).CampaignType },
  [screens.selectProduct]: { load: async () => (await import('./create/SelectProduct')).SelectProduct },
  [screens.campaignSettings]: {
    load: async () => (await import('./create/CampaignSettings')).CampaignSettings,
  },
  [screens.Reactivatedata]: { load: async () => (await import('./create/Reactivatedata')).Reactivatedata },
};
