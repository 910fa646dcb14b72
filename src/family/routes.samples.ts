import type { RouteSamples } from '@/navigation/RouteSamples';

export const samples: RouteSamples = {
  EditRelations: {},
  EditServices: {},
  RelationRequests: {},
  ServiceSearch: { params: { category: 'catering' } },
  Family: { params: { code: 'KQ7M2X9P' } },
  FamilyChild: { params: { childId: '16', linkId: '1', username: 'zoe' } },
};
