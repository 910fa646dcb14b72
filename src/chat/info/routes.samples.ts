/*
 * Sample parameters for the chat info route, by id alone and with a room already in hand. The two
 * rooms differ in kind: `userList` marks a full detail, whose settings are drawn at once, while
 * `otherUser` belongs to a summary, whose settings wait for the load.
 */
import type { RouteSamples } from '@/navigation/RouteSamples';

const liam = { id: '2', username: 'liam', avatarUrl: '/files/seed/avatars/liam.jpg' };

export const samples: RouteSamples = {
  ChatInfo: [
    { params: { roomId: '510', isGroup: true } },
    { way: 'of one person', params: { roomId: '501', isGroup: false } },
    {
      way: 'from an open room',
      params: {
        roomId: '501',
        isGroup: false,
        isUnlocked: true,
        room: {
          id: '501',
          adminIds: [],
          isSaved: false,
          isMuted: false,
          userList: [{ id: '1', username: 'ava' }, liam],
          ephemeralSeconds: 0,
          blockedByMe: false,
          blockedMe: false,
        },
      },
    },
    {
      way: 'from a list',
      params: {
        roomId: '501',
        isGroup: false,
        room: {
          id: '501',
          type: 'PRIVATE',
          adminIds: [],
          otherUser: liam,
          isPinned: false,
          unseenCount: 0,
        },
      },
    },
  ],
};
