import type { RouteSamples } from '@/navigation/RouteSamples';

export const samples: RouteSamples = {
  ChatMessages: [{ params: { idRoom: '501' } }, { way: 'that has gone', params: { idRoom: '999' } }],
  GroupChatMessage: { params: { idRoom: '510' } },
  ChatSharedContent: { pages: [['Links'], ['Docs']], params: { roomId: '501' } },
  ChatStarred: { params: { roomId: '501' } },
  ChatWallpaper: { params: { roomId: '501', current: 'hearts' } },
};
