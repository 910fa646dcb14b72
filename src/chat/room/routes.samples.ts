/*
 * Gives example parameters for opening each chat route, with `way` telling apart a second case of
 * the same route. The group route is sampled in both forms its type allows: by room id, and with a
 * whole room document.
 */
import type { RouteSamples } from '@/navigation/RouteSamples';

export const samples: RouteSamples = {
  ChatMessages: [{ params: { idRoom: '501' } }, { way: 'that has gone', params: { idRoom: '999' } }],
  GroupChatMessage: [
    { params: { idRoom: '510' } },
    {
      way: 'of the document database',
      params: {
        chat: {
          id: 'pottery-class',
          roomName: 'Pottery class',
          collections: null,
          members: ['1', '2', '3'],
          admins: [],
          muted: [],
          reads: [],
          pined: [],
          archiveIds: [],
          lastUser: { lastMessage: 'See you there.' },
        },
      },
    },
  ],
  ChatSharedContent: { pages: [['Links'], ['Docs']], params: { roomId: '501' } },
  ChatStarred: { params: { roomId: '501' } },
  ChatWallpaper: { params: { roomId: '501', current: 'hearts' } },
};
