/*
 * Gives sample members and params for opening the screens of a seller's stores; `Addstore` comes
 * twice, without a store to create one and with store 7 to change it.
 */
import type { RouteSamples } from '@/navigation/RouteSamples';

export const samples: RouteSamples = {
  Stores: { member: 'sofia' },
  Addstore: [
    { member: 'sofia' },
    {
      way: 'to change a store',
      member: 'sofia',
      params: {
        data: {
          id: '7',
          name: 'Terra Ceramics Outlet',
          images: [],
          acceptedToken: ['QVR'],
          numberOfFollower: 3,
          isFollowed: false,
          isDeleted: false,
          status: 'Active',
          ProductLength: 4,
          Product: [],
        },
      },
    },
  ],
  SellerSettings: { member: 'sofia' },
  StoreDetails: { member: 'sofia' },
  KYCVerification: {},
  KYCVerificationFirst: {},
};
