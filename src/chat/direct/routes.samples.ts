import type { RouteSamples } from '@/navigation/RouteSamples';

export const samples: RouteSamples = {
  ZibboChatMessages: { params: { chat: { id: '3' } } },
  PinnedMessage: [
    { params: { idRoom: '501' } },
    { way: 'of a shop chat', params: { chat: { id: '3' }, isZibbo: true } },
  ],
  PinnedGroupMessage: { params: { chat: { id: 'pottery-class' } } },
};
