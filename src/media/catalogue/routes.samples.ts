/*
 * Gives example parameters for the three catalogue routes; the title route has two, with and
 * without the title already in hand.
 */
import type { RouteSamples } from '@/navigation/RouteSamples';

export const samples: RouteSamples = {
  movaroHome: {},
  movaroTitle: [
    { params: { id: '1' } },
    { way: 'from a shelf', params: { id: '1', title: { id: '1', title: 'The Long Tack' } } },
  ],
  movaroPlayer: {
    params: {
      url: '/files/seed/stream/sailing.m3u8',
      sessionId: 'sample',
      title: { id: '1', title: 'The Long Tack' },
    },
  },
};
