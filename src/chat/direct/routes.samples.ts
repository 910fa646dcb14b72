import type { RouteSamples } from '@/navigation/RouteSamples';

export const samples: RouteSamples = {
  ZibboChatMessages: { params: { chat: { id: '3' } } },
  PinnedMessage: { params: { idRoom: '501' } },
  PinnedGroupMessage: { params: { chat: { id: 'pottery-class' } } },
};
