/*
 * Supplies example params for the family screens; ServiceSearch and Family also have a labelled
 * second way in, without params.
 */
import type { RouteSamples } from '@/navigation/RouteSamples';

export const samples: RouteSamples = {
  EditRelations: {},
  EditServices: {},
  RelationRequests: {},
  ServiceSearch: [{ params: { category: 'catering' } }, { way: 'from the search' }],
  Family: [{ params: { code: 'KQ7M2X9P' } }, { way: 'from the settings' }],
  FamilyChild: { params: { childId: '16', linkId: '1', username: 'zoe' } },
};
