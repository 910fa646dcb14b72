import type { RouteSamples } from '@/navigation/RouteSamples';

// A page that nobody manages, so that it can be claimed.
export const samples: RouteSamples = {
  corvinCompany: [
    { params: { companyId: '2' } },
    { way: 'a school', params: { companyId: '2', kind: 'school' } },
  ],
};
