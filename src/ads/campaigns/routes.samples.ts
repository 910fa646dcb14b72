/*
 * Gives sample parameters and a member for each campaign screen, so that it can be opened without
 * going through the steps before it.
 */
import type { RouteSamples } from '@/navigation/RouteSamples';

/**
 * All the samples share this one member.
 */
const member = 'sofia';

/**
 * The keys are the names declared in RouteParams. SelectProduct has two samples because its type
 * parameter switches it from products to stores.
 */
export const samples: RouteSamples = {
  AdvertisStore: { pages: [['Active'], ['Paused'], ['Completed']], member },
  CampaignType: { member },
  SelectProduct: [{ member }, { way: 'of one type', member, params: { type: 1 } }],
  CampaignSettings: { member, params: { selectedProducts: ['501'] } },
  Reactivatedata: {
    member,
    params: {
      productData: {
        id: '4',
        campaignName: 'Spring glazes',
        status: 'Completed',
        budget: 6,
        keywords: ['mug', 'gift'],
        sales: 0,
        order: 0,
        click: 0,
        conversionRate: 0,
      },
    },
  },
};
