/*
 * Gives sample openings for the inbox routes, with the params some of them are opened with.
 */
import type { RouteSamples } from '@/navigation/RouteSamples';

export const samples: RouteSamples = {
  Nfts: [
    { pages: [['Shops'], ['Groups'], ['Archived']] },
    { way: 'after leaving a group', params: { idGroup: '510' } },
  ],
  ChatScreen: [{}, { way: 'the shop chats', params: { page: 'zibbo' } }],
  CreateGroup: {},
};
