import type { RouteSamples } from '@/navigation/RouteSamples';

export const samples: RouteSamples = {
  CorvNewsTab: {},
  CorvNewsArticle: [{ params: { id: '33' } }, { way: 'that has gone', params: { id: '99999' } }],
  CorvNewsComposer: {},
  CorvNewsGroups: [{}, { way: 'from an invite', params: { inviteCode: 'sample' } }],
  // No seed can put a group's key on the phone, so this shows one that it does not hold.
  CorvNewsGroupChat: { params: { groupPublicId: 'unknown' } },
  CorvNewsSafety: [{ params: { next: 'composer' } }, { way: 'to read it again' }],
};
