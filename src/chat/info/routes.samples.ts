import type { RouteSamples } from '@/navigation/RouteSamples';

export const samples: RouteSamples = { ChatInfo: { params: { roomId: '510', isGroup: true } } };
