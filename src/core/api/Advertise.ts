import { marketApi } from '@/core/http/apiClient';
import { apiPath } from '@/lib/apiPath';

interface CampaignTerms {
  campaignName: string;
  /** ISO times, or empty for none. */
  startDate: string;
  endDate: string;
  keywords: string[];
}

export interface NewCampaign extends CampaignTerms {
  /** Dollars a day, as typed. */
  budget: string;
  productIds: string[];
  storeIds: string[];
}

/** Campaigns that make a seller's products or stores stand out in the marketplace. */
export const Advertise = {
  getAdvertises: (page: number, limit: number) => marketApi.get('advertise', { params: { page, limit } }),
  createAdvertise: (campaign: NewCampaign) => marketApi.post('advertise', campaign),
  stopCamapign: (id: string) => marketApi.put(apiPath`advertise/${id}/stop`),
  cancelCamapign: (id: string) => marketApi.put(apiPath`advertise/${id}/cancel`),
  activeCamapign: (id: string) => marketApi.put(apiPath`advertise/${id}/active`),
  deleteCampaign: (body: { campaignIds: string[] }) => marketApi.delete('advertise', { body }),
  /** Runs a completed one again. */
  reactiveCampaign: (id: string, terms: CampaignTerms & { budget: number | null }) =>
    marketApi.put(apiPath`advertise/${id}/reactive`, terms),
};
