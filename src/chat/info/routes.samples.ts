import type { RouteSamples } from '@/navigation/RouteSamples';

export const samples: RouteSamples = {
  ChatInfo: [
    { params: { roomId: '510', isGroup: true } },
    { way: 'of one person', params: { roomId: '501', isGroup: false } },
    { way: 'from an open room', params: { roomId: '501', isGroup: false, isUnlocked: true } },
  ],
};
