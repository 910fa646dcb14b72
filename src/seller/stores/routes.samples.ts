import type { RouteSamples } from '@/navigation/RouteSamples';

export const samples: RouteSamples = {
  Stores: { member: 'sofia' },
  Addstore: { member: 'sofia' },
  SellerSettings: { member: 'sofia' },
  StoreDetails: { member: 'sofia' },
  KYCVerification: {},
  KYCVerificationFirst: {},
};
