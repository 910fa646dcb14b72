import type { RouteSamples } from '@/navigation/RouteSamples';

export const samples: RouteSamples = {
  Nfts: { pages: [['Shops'], ['Groups'], ['Archived']] },
  ChatScreen: {},
};
