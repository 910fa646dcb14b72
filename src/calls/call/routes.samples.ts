/*
 * Sample params for the ChatCall route: an outgoing video call to one member, an outgoing group
 * call without video, and an incoming call with its whole record, so that both modes of the
 * route's params are covered.
 */
import type { RouteSamples } from '@/navigation/RouteSamples';

export const samples: RouteSamples = {
  ChatCall: [
    {
      params: {
        mode: 'outgoing',
        conversationId: '501',
        video: true,
        isGroup: false,
        peer: { name: '@liam' },
      },
    },
    {
      way: 'a call to a group',
      params: {
        mode: 'outgoing',
        conversationId: '510',
        video: false,
        isGroup: true,
        peer: { name: 'Weekend hikes' },
      },
    },
    {
      way: 'a call that comes in',
      params: {
        mode: 'incoming',
        call: {
          id: '7001',
          status: 'ringing',
          video: true,
          isGroup: false,
          caller: { username: 'liam', avatarUrl: '/files/seed/avatars/liam.jpg' },
          added: false,
        },
      },
    },
  ],
};
