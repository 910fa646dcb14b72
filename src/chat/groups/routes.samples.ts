/*
 * Holds example parameters for the routes of chat groups. Most need an id or a code at most, while
 * the media screen takes a whole room, since it reads the name and members from it.
 */
import type { RouteSamples } from '@/navigation/RouteSamples';

export const samples: RouteSamples = {
  ChatJoinGroup: { params: { code: 'photo-walk' } },
  GroupAdmin: { params: { roomId: '515' } },
  GroupInfoScreen: { params: { roomId: '515' } },
  MediaFileAndLinkScreen: {
    pages: [['Videos'], ['Link']],
    params: {
      roomInfo: {
        id: '515',
        name: 'Photo walk',
        adminIds: [],
        isSaved: false,
        isMuted: false,
        userList: [],
        ephemeralSeconds: 0,
        blockedByMe: false,
        blockedMe: false,
      },
    },
  },
  Doc: {},
  Link: {},
};
