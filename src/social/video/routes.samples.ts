import type { RouteSamples } from '@/navigation/RouteSamples';

export const samples: RouteSamples = { Home: {}, VideoFeed: { params: { feedPosts: [], openedAt: 0 } } };
