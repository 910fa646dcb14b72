/*
 * Gives example parameters for each route that this folder declares.
 */
import type { RouteSamples } from '@/navigation/RouteSamples';

export const samples: RouteSamples = {
  ClassicHair: { params: { storeId: 1 } },
  AffiliateProduct: { params: { id: 1 } },
  AffiliateStore: { params: { slug: 'brightbasket', name: 'Brightbasket' } },
};
