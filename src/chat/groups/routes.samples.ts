import type { RouteSamples } from '@/navigation/RouteSamples';

export const samples: RouteSamples = {
  ChatJoinGroup: { params: { code: 'photo-walk' } },
  GroupAdmin: { params: { roomId: '515' } },
  GroupInfoScreen: { params: { roomId: '515' } },
  MediaFileAndLinkScreen: {},
  Doc: {},
  Link: {},
  CreateGroup: {},
};
