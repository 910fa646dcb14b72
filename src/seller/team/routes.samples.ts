/*
 * Holds example parameters for the seller team's screens, keyed by screen name.
 */
import type { RouteSamples } from '@/navigation/RouteSamples';

/**
 * customerOrders has a list because it can be opened in two ways: with customerId alone, or with
 * customerId and customer_Id together, both 1 here.
 */
export const samples: RouteSamples = {
  StoreTeam: { params: { storeId: 7 }, member: 'sofia' },
  MyTeams: {},
  StoreSales: { params: { storeId: 7 }, member: 'sofia' },
  followerStore: {
    params: {
      store: {
        id: '1',
        name: 'Terra Ceramics',
        images: [],
        acceptedToken: ['QVR'],
        numberOfFollower: 8,
        isFollowed: false,
        isDeleted: false,
        ProductLength: 6,
        Product: [],
      },
    },
    member: 'sofia',
  },
  customerOrders: [
    { params: { customerId: 1 }, member: 'sofia' },
    { way: 'from the customers', params: { customerId: 1, customer_Id: 1 }, member: 'sofia' },
  ],
};
