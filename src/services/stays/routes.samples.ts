import type { RouteSamples } from '@/navigation/RouteSamples';

export const samples: RouteSamples = {
  StaysProperty: [{ params: { id: '1' } }, { way: 'that has gone', params: { id: '999' } }],
  StaysBookings: {},
  StaysHost: { member: 'sofia' },
  StaysHostApply: {},
  StaysPropertyForm: {
    member: 'sofia',
    params: {
      app: { host: null, propertyTypes: ['APARTMENT', 'VILLA'], amenities: ['WIFI', 'POOL'], minPhotos: 3 },
    },
  },
};
