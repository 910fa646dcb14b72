/*
 * Sample parameters for two routes; `VideoFeed` gets no leading posts.
 */
import type { RouteSamples } from '@/navigation/RouteSamples';

export const samples: RouteSamples = {
  Home: { pages: [['Following']] },
  VideoFeed: { params: { feedPosts: [], openedAt: 0 } },
};
